import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { getNotificationListThunk, getNotificationsCountThunk, type NotificationLists } from '#/api/notifications'

interface NotificationState {
  meta: { isLoading: boolean }
  /** The number on the bell. */
  notificationCount?: number
  notificationsList?: NotificationLists
  /** Whether the notification centre's menu is open. */
  showModal: boolean
}

export const notificationSlice = createSlice({
  name: 'notificationSlice',
  initialState: { meta: { isLoading: false }, showModal: false } as NotificationState,
  reducers: {
    updateNotification: (state, { payload }: PayloadAction<NotificationLists>) =>
      void (state.notificationsList = payload),
    setShowModal: (state, { payload }: PayloadAction<boolean>) => void (state.showModal = payload),
  },
  extraReducers: (builder) => {
    for (const operation of [getNotificationsCountThunk, getNotificationListThunk]) {
      builder
        .addCase(operation.pending, (state) => void (state.meta.isLoading = true))
        .addCase(operation.rejected, (state) => void (state.meta.isLoading = false))
    }
    builder
      .addCase(getNotificationsCountThunk.fulfilled, (state, { payload }) => {
        state.notificationCount = payload?.data
        state.meta.isLoading = false
      })
      .addCase(getNotificationListThunk.fulfilled, (state, { payload }) => {
        state.notificationsList = payload?.data
        state.meta.isLoading = false
      })
  },
})
export const { updateNotification, setShowModal } = notificationSlice.actions
