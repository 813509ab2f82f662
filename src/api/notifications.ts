import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'

import { change } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly, tellAgain } from '#/core/rest/send'
import { NOTIFICATION_BASE_URL, SOCIAL_BASE_URL } from '#/core/settings'

dayjs.extend(utc)

/** One entry of the notification centre. */
export interface NotificationItem {
  notificationId: number | string
  /** "ConnectRequest", "NewFixture", "UpdateFixture", "TeamFinalized" or an ordinary notification. */
  messageType?: string
  /** The page that a tap opens: "userprofile", "scorecard" or "postdetails". */
  pageName?: string
  readUnreadStatus?: 0 | 1
  message?: string
  /** Whom it comes from. */
  firstName?: string
  lastName?: string
  profilePicPath?: string
  /** Its age in words. */
  timeDifference?: string
  userId?: number | string
  clubId?: number | string
  fixtureId?: number | string
  matchId?: number | string
  postId?: number | string
  pollId?: number | string
}

export interface NotificationLists {
  socialList?: NotificationItem[]
  matchList?: NotificationItem[]
}

/** Until when push messages are paused. */
interface NotificationPause {
  /** A time in UTC, which may not say so; missing or past when there is no pause. */
  expiryTime?: string
}

/** Whether a kind of push message comes, and from whom. What else the service writes there goes back with it. */
export interface NotificationPreference {
  preferenceType: string
  preferenceValue: string
  [field: string]: unknown
}

/** The device as the push registration describes it. */
export interface PushDeviceRecord {
  /** The push service's id of this device, and the one that it had before. */
  token: string
  previousToken: string | null
  deviceModel: string
  /** The manufacturer's name. */
  deviceName: string
  deviceSerial: string
  isVirtual: boolean
  deviceType: 'Mobile'
  /** The platform and the app's version, as "iOS/5.0.1". */
  osVersion: string
  UUID: string
  userID: number
  userName: string | null
  createdBy: 'New'
  lastUpdatedBy: 'New' | 'Refresh'
}

// The notification centre

/** The number on the bell. */
export const getNotificationsCountThunk = question<number, object>('getNotificationsCount', () =>
  requestUrl(`${NOTIFICATION_BASE_URL}/getNotificationsCount`),
)

export const getNotificationListThunk = question<NotificationLists, object>(
  'getNotificationList',
  () => requestUrl(`${NOTIFICATION_BASE_URL}/v1/getNotificationList`),
  { rows: ['socialList', 'matchList'], ids: ['notificationId'] },
)

interface NotificationUpdate {
  notificationId?: number | string
  action?: 'read' | 'clear'
  /** Names all entries of one list. */
  category?: 'socialList' | 'matchList'
}

export const updateNotificationThunk = ({ notificationId, action = 'read', category }: NotificationUpdate) =>
  tellAgain(() =>
    sendQuietly(requestUrl(`${NOTIFICATION_BASE_URL}/updateNotification`, { action, notificationId, category })),
  )

// Push messages

/** Registers the device for push notifications. */
export const sendPushNotificationInfoThunk = ({ data }: { data: PushDeviceRecord }) =>
  send(requestUrl('/notification/saveRequiredInfoForPushNotification'), data)

export const getNotificationPauseTimeThunk = question<NotificationPause, object>('getNotificationPauseTimeThunk', () =>
  requestUrl(`${SOCIAL_BASE_URL}/user/getNotificationPauseTime`),
)

/** Whether a pause that ends then still runs. The service means UTC, also where it doesn't say so. */
export const isNotificationPaused = (expiryTime?: string, now = Date.now()) =>
  Boolean(expiryTime) && dayjs(now).isBefore(dayjs.utc(expiryTime))

/** Pauses push messages for a time such as "1hour", or ends the pause: "off". */
export const setNotificationPauseTimeThunk = ({ pauseTime }: { pauseTime: string }) =>
  change({
    tell: () => sendQuietly(requestUrl(`${SOCIAL_BASE_URL}/user/setNotificationPauseTime`, { pauseTime })),
    question: getNotificationPauseTimeThunk,
    about: {},
    isMade: (now) => isNotificationPaused(now?.expiryTime) === (pauseTime !== 'off'),
    isRepeatable: true,
  })

export const getNotificationPreferencesThunk = question<NotificationPreference[], object>(
  'getNotificationPreferencesThunk',
  () => requestUrl(`${SOCIAL_BASE_URL}/user/getNotificationPreferences`),
  { keepsNulls: true },
)

/** Takes the whole list. */
export const setNotificationPreferencesThunk = ({ data }: { data: NotificationPreference[] }) =>
  change({
    tell: () => sendQuietly(requestUrl(`${SOCIAL_BASE_URL}/user/setNotificationPreferences`), data),
    question: getNotificationPreferencesThunk,
    about: {},
    isMade: (now = []) =>
      data.every(({ preferenceType, preferenceValue }) =>
        now.some((held) => held.preferenceType === preferenceType && held.preferenceValue === preferenceValue),
      ),
    isRepeatable: true,
  })
