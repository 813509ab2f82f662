import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { MY_SCHEDULES_SLICE } from '#/core/strings'

type Id = number | string

/** A match as lists, links and notifications name it. */
export interface SelectedMatch {
  clubId?: Id
  matchId?: Id
  fixtureId?: Id
  isComplete?: number
  seriesType?: string
  teamOneName?: string
  teamTwoName?: string
  /** Addresses of its videos, with commas between them. */
  live_streaming_link?: string
  [field: string]: unknown
}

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
