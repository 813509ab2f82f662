import { createSlice } from '@reduxjs/toolkit'

import { getMatchHeadersInfoThunk } from './scoreCardThunks'

/** What is known of each match that was opened, by its match id. */
type ScoreCardState = Record<string, { data: { matchInfoHeaders?: unknown } }>

export const scoreCardSlice = createSlice({
  name: 'scoreCardSlice',
  initialState: {} as ScoreCardState,
  reducers: {
    /** Sent before a match centre opens. What is cached stays: it is shown until the fresh data arrives. */
    clearScorecardData: () => {},
  },
  extraReducers: (builder) =>
    builder.addCase(getMatchHeadersInfoThunk.fulfilled, (state, { payload, meta }) => {
      const entry = (state[meta.arg.matchId] ??= { data: {} })
      entry.data.matchInfoHeaders = payload?.data
    }),
})
export const { clearScorecardData } = scoreCardSlice.actions
