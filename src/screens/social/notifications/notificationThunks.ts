import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi, postApi } from '#/core/rest/restClient'
import { NOTIFICATION_BASE_URL } from '#/core/settings'

import type { NotificationLists, PushDeviceRecord } from './notificationTypes'

export const getNotificationsCountThunk = createAsyncThunk(
  'getNotificationsCount',
  async () =>
    (await getApi<ResponseEnvelope<number>>(requestUrl(`${NOTIFICATION_BASE_URL}/getNotificationsCount`)))?.data,
)

export const getNotificationListThunk = createAsyncThunk(
  'getNotificationList',
  async () =>
    (await getApi<ResponseEnvelope<NotificationLists>>(requestUrl(`${NOTIFICATION_BASE_URL}/v1/getNotificationList`)))
      ?.data,
)

interface NotificationUpdate {
  notificationId?: number | string
  action?: 'read' | 'clear'
  /** Names all entries of one list. */
  category?: 'socialList' | 'matchList'
}
export const updateNotificationThunk = createAsyncThunk(
  'updateNotificationThunk',
  async ({ notificationId, action = 'read', category }: NotificationUpdate) =>
    (
      await getApi<ResponseEnvelope>(
        requestUrl(`${NOTIFICATION_BASE_URL}/updateNotification`, { action, notificationId, category }),
      )
    )?.data,
)

/** Registers the device for push notifications. */
export const sendPushNotificationInfoThunk = createAsyncThunk(
  'sendPushNotificationInfoThunk',
  async ({ data }: { data: PushDeviceRecord }) =>
    (await postApi<ResponseEnvelope>(requestUrl('/notification/saveRequiredInfoForPushNotification'), data))?.data,
)
