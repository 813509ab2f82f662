import type { OpenedNotification } from '#/platform/push'
import { matchCentreParams } from '#/screens/shared/matchCentre'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'

import { isSafeId } from './links'
import { openScreen, openTab } from './navigate'

/** The data that the service's sender puts into a push message. */
interface PushAdditionalData {
  page?: string
  notificationType?: string
  clubId?: string | number
  matchId?: string | number
  matchID?: string | number
  fixtureId?: string | number
  postId?: string | number
  userId?: string | number
}

const MATCH_INFO_TAB = 0
const FULL_SCORECARD_TAB = 3

/** Opens what a tapped push message is about. */
export function handleNotificationOpened({ notification }: OpenedNotification) {
  const data = notification?.additionalData as PushAdditionalData | undefined
  if (!data) return
  const { page, notificationType, clubId, fixtureId, postId, userId } = data
  const matchId = data.matchId || data.matchID

  if ((page === 'Match' || page === 'Scorecard') && isSafeId(clubId) && isSafeId(matchId)) {
    const initialTab = page === 'Match' ? MATCH_INFO_TAB : FULL_SCORECARD_TAB
    openScreen('ScoreCardScreen', { ...matchCentreParams({ clubId, matchId }), initialTab })
  }
  if (page === 'Fixture' && clubId && fixtureId) openTab('My Games', { screen: 'Schedule' })
  if (page === 'Post' && isSafeId(postId)) openScreen('PostDetailsScreen', { postId })
  if ((page === 'UserProfile' || notificationType === 'connectRequest') && isSafeId(userId))
    void userProfileNavigationHandler({ id: userId })
}
