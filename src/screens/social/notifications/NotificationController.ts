import { dispatch, getState } from '#/core/state/storeRef'
import { openScreen, openTab } from '#/navigation/navigate'
import { pushService } from '#/platform/push'
import { connectDisConnectUserThunk } from '#/api/people'
import { userProfileNavigationHandler } from '#/screens/account/openUserProfile'
import { selectMatch } from '#/screens/scorecard/selectMatch'

import { updateNotification } from './notificationSlice'
import {
  getNotificationListThunk,
  getNotificationsCountThunk,
  type NotificationItem,
  updateNotificationThunk,
} from '#/api/notifications'

/** What taps in the notification centre do, and the permission to show notifications at all. */
export class NotificationController {
  /** Opens what an entry is about. */
  navigateToScreen({ item }: { item: NotificationItem }) {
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
    await pushService.askPermission()
    return pushService.permissionStatus()
  }

  /** Answers a connection request. It leaves the list at once; the service's own list follows. */
  async acceptRejectConnectionRequest({ item, status }: { item: NotificationItem; status: 'CONNECT' | 'DENY' }) {
    const reply = await dispatch(connectDisConnectUserThunk({ userId: item.userId!, status })).unwrap()
    if (!reply?.responseState) return
    const { socialList = [], matchList = [] } = getState().notification.notificationsList ?? {}
    const others = socialList.filter(({ notificationId }) => notificationId !== item.notificationId)
    dispatch(updateNotification({ socialList: others, matchList: [...matchList] }))
    await dispatch(updateNotificationThunk({ action: 'clear', notificationId: item.notificationId }))
    await Promise.all([dispatch(getNotificationsCountThunk()), dispatch(getNotificationListThunk())])
  }
}
