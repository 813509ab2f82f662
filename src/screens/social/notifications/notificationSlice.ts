import { createSlice } from '@reduxjs/toolkit'

import { getNotificationsCountThunk } from './notificationThunks'

interface NotificationState {
  meta: { isLoading: boolean }
  /** The number on the bell. */
  notificationCount?: number
}

export const notificationSlice = createSlice({
  name: 'notificationSlice',
  initialState: { meta: { isLoading: false } } as NotificationState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(getNotificationsCountThunk.pending, (state) => void (state.meta.isLoading = true))
      .addCase(getNotificationsCountThunk.fulfilled, (state, { payload }) => {
        state.notificationCount = payload?.data
        state.meta.isLoading = false
      })
      .addCase(getNotificationsCountThunk.rejected, (state) => void (state.meta.isLoading = false)),
})
