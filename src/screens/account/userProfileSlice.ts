import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { getUserDetailsThunk } from './accountThunks'
import type { UserDetails } from './accountTypes'

interface UserProfileState {
  /** Whose profile the profile pages show: the user's, or the player's when no user is selected. */
  selectedUserId?: number | string
  selectedPlayerId?: number | string
  /** What is known of each profile that was opened, by the id that selected it. */
  [id: number]: { data: { userDetails?: UserDetails } }
}

export const userProfileSlice = createSlice({
  name: 'userProfileSlice',
  initialState: {} as UserProfileState,
  reducers: {
    setSelectedUserId: (state, { payload }: PayloadAction<UserProfileState['selectedUserId']>) =>
      void (state.selectedUserId = payload),
    setSelectedPlayerId: (state, { payload }: PayloadAction<UserProfileState['selectedPlayerId']>) =>
      void (state.selectedPlayerId = payload),
  },
  extraReducers: (builder) => {
    builder.addCase(getUserDetailsThunk.fulfilled, (state, { payload }) => {
      const id = Number(state.selectedUserId || state.selectedPlayerId || 0)
      if (payload?.data) (state[id] ??= { data: {} }).data.userDetails = payload.data
    })
  },
})
export const { setSelectedUserId, setSelectedPlayerId } = userProfileSlice.actions
