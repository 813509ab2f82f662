import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { SavedBallsRecord } from './stateTypes'

/** The matches that the device keeps, as their screen works with them. */
export const localStorageSlice = createSlice({
  name: 'localStorage',
  initialState: {
    showLocalStorageInfo: false,
    /** The service knows the current match. */
    matchExists: false,
    /** The current match, as the device keeps it. */
    matchData: {} as Partial<SavedBallsRecord>,
  },
  reducers: {
    setShowLocalStorageInfo: (state, { payload }: PayloadAction<boolean>) =>
      void (state.showLocalStorageInfo = payload),
    setMatchExists: (state, { payload }: PayloadAction<boolean>) => void (state.matchExists = payload),
    setMatchData: (state, { payload }: PayloadAction<Partial<SavedBallsRecord>>) => void (state.matchData = payload),
  },
})
export const { setShowLocalStorageInfo, setMatchExists, setMatchData } = localStorageSlice.actions
