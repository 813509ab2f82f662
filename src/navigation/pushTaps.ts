import type { OpenedNotification } from '#/platform/push'
import { matchCentreParams } from '#/screens/shared/matchCentre'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'

import { clearTheWay, isSafeId } from './links'
import { hasAppStack, openFreshTab, openScreen } from './navigate'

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

/** Tapped after a sign-out. */
let waiting: OpenedNotification | undefined

/** Opens what a tapped push message is about, after the login if there is none. */
export function handleNotificationOpened(opened: OpenedNotification) {
  if (!hasAppStack()) return void (waiting = opened)
  const data = opened.notification?.additionalData as PushAdditionalData | undefined
  if (!data) return
  clearTheWay()
  const { page, notificationType, clubId, fixtureId, postId, userId } = data
  const matchId = data.matchId || data.matchID

  if ((page === 'Match' || page === 'Scorecard') && isSafeId(clubId) && isSafeId(matchId)) {
    const initialTab = page === 'Match' ? MATCH_INFO_TAB : FULL_SCORECARD_TAB
    openScreen('ScoreCardScreen', { ...matchCentreParams({ clubId, matchId }), initialTab })
  }
  if (page === 'Fixture' && clubId && fixtureId) openFreshTab('My Games', { screen: 'Schedule' })
  if (page === 'Post' && isSafeId(postId)) openScreen('PostDetailsScreen', { postId })
  if ((page === 'UserProfile' || notificationType === 'connectRequest') && isSafeId(userId))
    void userProfileNavigationHandler({ id: userId })
}

/** Opens what was tapped on the login screen. */
export function followWaitingTap() {
  const opened = waiting
  waiting = undefined
  if (opened) handleNotificationOpened(opened)
}
