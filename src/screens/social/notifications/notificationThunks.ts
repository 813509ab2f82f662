import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi, postApi } from '#/core/rest/restClient'
import { NOTIFICATION_BASE_URL } from '#/core/settings'

import type { PushDeviceRecord } from './notificationTypes'

export const getNotificationsCountThunk = createAsyncThunk(
  'getNotificationsCount',
  async () =>
    (await getApi<ResponseEnvelope<number>>(requestUrl(`${NOTIFICATION_BASE_URL}/getNotificationsCount`)))?.data,
)

/** Registers the device for push notifications. */
export const sendPushNotificationInfoThunk = createAsyncThunk(
  'sendPushNotificationInfoThunk',
  async ({ data }: { data: PushDeviceRecord }) =>
    (await postApi<ResponseEnvelope>(requestUrl('/notification/saveRequiredInfoForPushNotification'), data))?.data,
)
