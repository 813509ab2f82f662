/*
 * Answers requests about the notifications, pause and preferences of one user. He comes from the
 * session, and his id is the key into the store's maps. Counting, listing and updating share one
 * lookup of his two lists, and an update changes the stored object itself, so the next count
 * already shows it.
 */
import type { NotificationItem, NotificationLists, NotificationPreference } from '#/api/notifications'

import { samplePreferences } from '../data/notifications'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

const categories = ['socialList', 'matchList'] as const

/** What has been told to the user who asks. */
function listsOf(request: RouteContext): Required<NotificationLists> {
  const { userId } = signedIn(request)
  // The fallback is a fresh object that isn't stored. It is empty, so an update that works on it
  // loses nothing.
  return store.notifications.get(userId) ?? { socialList: [], matchList: [] }
}

const isUnread = ({ readUnreadStatus }: NotificationItem) => readUnreadStatus === 0

/** In minutes; "off" ends a pause. */
const pauses: Record<string, number> = {
  off: 0,
  '15minutes': 15,
  '1hour': 60,
  '4hours': 240,
  '8hours': 480,
  '1week': 7 * 1440,
  '1month': 30 * 1440,
}

export const notificationRoutes: Routes = {
  'GET /chat-v1/notification/getNotificationsCount': (request) => {
    const lists = listsOf(request)
    return categories.flatMap((category) => lists[category].filter(isUnread)).length
  },
  'GET /chat-v1/notification/v1/getNotificationList': listsOf,
  /** Means one notification by its id, or all of a category. */
  'GET /chat-v1/notification/updateNotification': (request) => {
    const lists = listsOf(request)
    const { action, notificationId, category } = request.query
    for (const list of categories) {
      // An id wins over the category and is looked for in both lists; without one, the list whose
      // key equals the category is meant as a whole.
      const isMeant = (item: NotificationItem) =>
        notificationId ? String(item.notificationId) === notificationId : list === category
      // Clearing puts a shorter array in place; whatever else the action says marks the items as
      // read.
      if (action === 'clear') lists[list] = lists[list].filter((item) => !isMeant(item))
      else lists[list].filter(isMeant).forEach((item) => (item.readUnreadStatus = 1))
    }
  },
  'GET /QXAPI/user/getNotificationPauseTime': (request) => ({
    expiryTime: store.pauses.get(signedIn(request).userId) ?? null,
  }),
  'GET /QXAPI/user/setNotificationPauseTime': (request) => {
    const { userId } = signedIn(request)
    const minutes = pauses[request.query.pauseTime ?? '']
    // Compared with undefined because 0 is a valid length: it is what "off" gives.
    if (minutes === undefined) throw new Refusal('There is no such pause.')
    // In UTC, which it doesn't say.
    const end = new Date(Date.now() + minutes * 60_000).toISOString().slice(0, 19).replace('T', ' ')
    // At 10:00 UTC "1hour" stores an end at 11:00, while "off" removes the entry, and the pause
    // then reads as null.
    if (minutes) store.pauses.set(userId, end)
    else store.pauses.delete(userId)
    return 'Updated'
  },
  'GET /QXAPI/user/getNotificationPreferences': (request) =>
    store.preferences.get(signedIn(request).userId) ?? samplePreferences,
  'POST /QXAPI/user/setNotificationPreferences': (request) => {
    store.preferences.set(signedIn(request).userId, request.body as NotificationPreference[])
    return 'Updated'
  },
  'POST /core/notification/saveRequiredInfoForPushNotification': () => 'Saved',
}
