/*
 * Carries out what a user does with notifications: opening the screen behind an entry, granting
 * the permission and answering connection requests. It keeps no state of its own. The list lives
 * among the held answers, where an answered request is removed first and then overtaken by a fresh
 * list from the service.
 */
import {
  getNotificationListThunk,
  getNotificationsCountThunk,
  type NotificationItem,
  updateNotificationThunk,
} from '#/api/notifications'
import { connectDisConnectUserThunk } from '#/api/people'
import { ask, changeAnswer } from '#/core/answers/held'
import { openScreen, openTab } from '#/navigation/navigate'
import { pushService } from '#/platform/push'
import { userProfileNavigationHandler } from '#/screens/account/openUserProfile'
import { selectMatch } from '#/screens/scorecard/selectMatch'

/** What taps in the notification centre do, and the permission to show notifications at all. */
export class NotificationController {
  /** Opens what an entry is about. */
  navigateToScreen({ item }: { item: NotificationItem }) {
    // The first match wins, so a page name of "userprofile" outranks any message type. An entry
    // that fits no branch opens nothing.
    const { pageName, messageType, userId, clubId, fixtureId, matchId, postId, pollId } = item
    if (pageName === 'userprofile') {
      void userProfileNavigationHandler({ id: String(userId) })
    } else if (messageType === 'NewFixture' || messageType === 'UpdateFixture') {
      openTab('My Games', { screen: 'Schedule' })
    } else if (messageType === 'TeamFinalized') {
      openScreen('TeamMembersAvailabiltyScreen', { clubId, fixtureId, matchId })
    } else if (pageName === 'scorecard') {
      openScreen('ScoreCardScreen', selectMatch({ ...item }))
    } else if (pageName === 'postdetails') {
      openScreen('PostDetailsScreen', { postId, pollId, item })
    }
  }

  checkNotificationPermission = () => pushService.permissionStatus()

  async requestNotificationPermission() {
    // The status is read afresh after the question, so the caller gets the same kind of value as
    // from `checkNotificationPermission`.
    await pushService.askPermission()
    return pushService.permissionStatus()
  }

  /** Answers a connection request. It leaves the list at once; the service's own list follows. */
  async acceptRejectConnectionRequest({ item, status }: { item: NotificationItem; status: 'CONNECT' | 'DENY' }) {
    // If the service refuses or doesn't answer, the method ends here and the entry stays in the
    // list.
    const reply = await connectDisConnectUserThunk({ userId: item.userId!, status })
    if (!reply?.responseState) return
    changeAnswer(getNotificationListThunk, {}, (lists) => ({
      ...lists,
      socialList: lists.socialList?.filter(({ notificationId }) => notificationId !== item.notificationId),
    }))
    // Awaited before the list is asked for again; otherwise the new list could still hold the
    // entry and bring it back.
    await updateNotificationThunk({ action: 'clear', notificationId: item.notificationId })
    await Promise.all([ask(getNotificationsCountThunk, {}), ask(getNotificationListThunk, {})])
  }
}
