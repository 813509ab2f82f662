/*
 * Wraps the requests about notifications as Redux thunks: reading the count and the lists, marking
 * entries as read or cleared, and registering a device. The first three go to the notification
 * service's own base address, the registration to a path without it.
 */
import { createAsyncThunk } from '@reduxjs/toolkit'

import { getAnswer, postAnswer } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { NOTIFICATION_BASE_URL } from '#/core/settings'

import type { NotificationLists, PushDeviceRecord } from './notificationTypes'

export const getNotificationsCountThunk = createAsyncThunk('getNotificationsCount', () =>
  getAnswer<number>(requestUrl(`${NOTIFICATION_BASE_URL}/getNotificationsCount`)),
)

export const getNotificationListThunk = createAsyncThunk('getNotificationList', () =>
  getAnswer<NotificationLists>(requestUrl(`${NOTIFICATION_BASE_URL}/v1/getNotificationList`)),
)

interface NotificationUpdate {
  notificationId?: number | string
  action?: 'read' | 'clear'
  /** Names all entries of one list. */
  category?: 'socialList' | 'matchList'
}
/**
 * Without an action the entries are marked as read, so clearing has to be asked for by name. Give
 * `notificationId` for one entry or `category` for a whole list; the type doesn't insist on
 * either.
 */
export const updateNotificationThunk = createAsyncThunk(
  'updateNotificationThunk',
  ({ notificationId, action = 'read', category }: NotificationUpdate) =>
    getAnswer(requestUrl(`${NOTIFICATION_BASE_URL}/updateNotification`, { action, notificationId, category })),
)

/** Registers the device for push notifications. */
export const sendPushNotificationInfoThunk = createAsyncThunk(
  'sendPushNotificationInfoThunk',
  ({ data }: { data: PushDeviceRecord }) =>
    postAnswer(requestUrl('/notification/saveRequiredInfoForPushNotification'), data),
)
