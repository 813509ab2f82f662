import type { NotificationItem } from '#/api/notifications'

import type { Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

type Category = keyof typeof store.notifications
const categories = Object.keys(store.notifications) as Category[]

const isUnread = ({ readUnreadStatus }: NotificationItem) => readUnreadStatus === 0

export const notificationRoutes: Routes = {
  'GET /chat-v1/notification/getNotificationsCount': (request) => {
    signedIn(request)
    return categories.flatMap((category) => store.notifications[category].filter(isUnread)).length
  },
  'GET /chat-v1/notification/v1/getNotificationList': (request) => {
    signedIn(request)
    return store.notifications
  },
  /** Means one notification by its id, or all of a category. */
  'GET /chat-v1/notification/updateNotification': (request) => {
    signedIn(request)
    const { action, notificationId, category } = request.query
    const isMeant = (list: Category, item: NotificationItem) =>
      notificationId ? String(item.notificationId) === notificationId : list === category
    for (const list of categories) {
      const items = store.notifications[list]
      if (action === 'clear') store.notifications[list] = items.filter((item) => !isMeant(list, item))
      else items.filter((item) => isMeant(list, item)).forEach((item) => (item.readUnreadStatus = 1))
    }
  },
  'POST /core/notification/saveRequiredInfoForPushNotification': () => 'Saved',
}
