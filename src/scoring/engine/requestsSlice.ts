import { createGlSlice, getGlState } from '#/core/state/gl'
import { LIVE_SCORING_SLICE } from '#/core/strings'

import { fetchClubsListThunk, fetchSchedulesThunk, fetchSeriesList } from './requests'
import type { LiveScoringState } from './stateTypes'
import type { MatchIds } from './savedBalls'

interface Reply {
  payload: { data?: unknown }
}

/** The lists of the scoring hub, and the fixture that keys every request and every stored record of its match. */
export const liveScoringSlice = createGlSlice({
  name: LIVE_SCORING_SLICE,
  initialState: {
    meta: { isLoading: false, error: '', clubsLoading: false },
    clubsList: [],
    selectedFixtureDetails: {},
  } as LiveScoringState,
  reducers: {
    storeClubDetails: (state, { payload }: { payload: LiveScoringState['selectedClub'] }) =>
      void (state.selectedClub = payload),
    setSelectedFixtureDetails: (state, { payload }: { payload: LiveScoringState['selectedFixtureDetails'] }) =>
      void (state.selectedFixtureDetails = payload),
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchClubsListThunk.pending, (state) => void (state.meta = { clubsLoading: true }))
      .addCase(fetchClubsListThunk.fulfilled, (state, { payload }: Reply) => {
        state.meta = { clubsLoading: false, status: 'success' }
        state.clubsList = payload.data ?? state.clubsList
      })
      .addCase(fetchClubsListThunk.rejected, (state) => void (state.meta = { clubsLoading: false }))

    // Without a reply these lists are emptied: they may be another club's.
    for (const [fetchList, field] of [
      [fetchSchedulesThunk, 'schedules'],
      [fetchSeriesList, 'seriesList'],
    ] as const) {
      builder
        .addCase(fetchList.pending, (state) => void (state.meta = { isLoading: true }))
        .addCase(fetchList.fulfilled, (state, { payload }: Reply) => {
          state.meta = { isLoading: false, status: 'success' }
          state[field] = payload.data
        })
        .addCase(fetchList.rejected, (state) => void (state.meta = { isLoading: false }))
    }
  },
})
export const { storeClubDetails, setSelectedFixtureDetails } = liveScoringSlice.actions

/** Whether the scorer has this match before him still. He may have picked another one while a request was under way. */
export const isPickedMatch = ({ clubId, matchId }: MatchIds) => {
  const picked = getGlState().liveScoring.selectedFixtureDetails
  return String(picked.matchId) === String(matchId) && String(picked.clubId) === String(clubId)
}
