/*
 * Keeps one flag in the store, false at the start; `setShowModal` sets it to the given value
 * rather than toggling it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

export const notificationSlice = createSlice({
  name: 'notificationSlice',
  initialState: { showModal: false },
  reducers: {
    /** Whether the notification centre's menu is open. */
    setShowModal: (state, { payload }: PayloadAction<boolean>) => void (state.showModal = payload),
  },
})
export const { setShowModal } = notificationSlice.actions
