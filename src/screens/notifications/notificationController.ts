import {
  getNotificationListThunk,
  getNotificationsCountThunk,
  updateNotificationThunk,
  type NotificationItem,
} from '#/api/notifications'
import { renew } from '#/core/answers/change'
import { ask, newest } from '#/core/answers/held'
import { changeRow, rowDeleted } from '#/core/answers/rowChanges'
import { isDone } from '#/core/rest/judge'
import { t } from '#/i18n'
import { openScreen, openTab } from '#/navigation/navigate'
import { matchCentreParams } from '#/screens/shared/matchCentre'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'
import { answerConnection } from '#/screens/shared/relate'
import { told } from '#/ui/controls/dialogs/told'

/** Opens what a notification is about. */
export function navigateToScreen({ item }: { item: NotificationItem }) {
  const { pageName, messageType, userId, clubId, fixtureId, matchId, postId } = item
  if (pageName === 'userprofile') {
    void userProfileNavigationHandler({ id: userId })
  } else if (messageType === 'NewFixture' || messageType === 'UpdateFixture') {
    openTab('My Games', { screen: 'Schedule' })
  } else if (messageType === 'TeamFinalized') {
    openScreen('TeamMembersAvailabiltyScreen', { clubId, fixtureId, matchId })
  } else if (pageName === 'scorecard') {
    openScreen('ScoreCardScreen', matchCentreParams({ ...item }))
  } else if (pageName === 'postdetails' && postId) {
    openScreen('PostDetailsScreen', { postId })
  }
}

/** Marks a notification as read, and brings the number on the bell up to date. */
export async function markRead({ notificationId }: NotificationItem) {
  await changeRow(
    { notificationId },
    (item: NotificationItem): NotificationItem => ({ ...item, readUnreadStatus: 1 }),
    () => updateNotificationThunk({ notificationId }),
  )
  void renew(getNotificationsCountThunk)
}

/** Marks all entries of a list as read, or takes them away. */
export async function updateList(action: 'read' | 'clear', category: 'socialList' | 'matchList') {
  await told(t('NOTIFICATIONS'), updateNotificationThunk({ action, category }))
  void renew(getNotificationsCountThunk)
  await newest(getNotificationListThunk, {})
}

/** Answers a connection request. It leaves the list once that is done; the service's own list follows. */
export async function acceptRejectConnectionRequest(item: NotificationItem, status: 'CONNECT' | 'DENY') {
  const { notificationId, userId } = item
  if (!isDone(await answerConnection(userId!, status))) return
  rowDeleted({ notificationId })
  await updateNotificationThunk({ action: 'clear', notificationId })
  await Promise.all([ask(getNotificationsCountThunk, {}), ask(getNotificationListThunk, {})])
}
