import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

interface UserProfileState {
  /** Whose profile the profile pages show: the user's, or the player's when no user is selected. */
  selectedUserId?: number | string
  selectedPlayerId?: number | string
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
})
export const { setSelectedUserId, setSelectedPlayerId } = userProfileSlice.actions
