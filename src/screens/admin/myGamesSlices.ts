import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { MY_MATCHES_SLICE, MY_SCHEDULES_SLICE } from '#/core/strings'

type Id = number | string

/** A match as lists, links and notifications name it. */
export interface SelectedMatch {
  clubId?: Id
  matchId?: Id
  fixtureId?: Id
  [field: string]: unknown
}

export const myMatchesSlice = createSlice({
  name: MY_MATCHES_SLICE,
  initialState: {} as {
    /** The match that the match centre shows. */
    selectedMatch?: SelectedMatch
    /** True while the match centre loads its match again. */
    isRefreshing?: boolean
  },
  reducers: {
    setSelectedMatch: (state, { payload }: PayloadAction<SelectedMatch | undefined>) =>
      void (state.selectedMatch = payload),
    setIsRefreshing: (state, { payload }: PayloadAction<boolean>) => void (state.isRefreshing = payload),
  },
})
export const { setSelectedMatch, setIsRefreshing } = myMatchesSlice.actions

export const mySchedulesSlice = createSlice({
  name: MY_SCHEDULES_SLICE,
  initialState: {} as {
    /** The fixture whose team's availability is shown. */
    selectedSchedule?: SelectedMatch
  },
  reducers: {
    setSelectedSchedule: (state, { payload }: PayloadAction<SelectedMatch | undefined>) =>
      void (state.selectedSchedule = payload),
  },
})
export const { setSelectedSchedule } = mySchedulesSlice.actions
