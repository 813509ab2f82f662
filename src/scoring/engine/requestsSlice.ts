import { asKept } from '#/core/rest/withoutNulls'
import { createGlSlice, glStore } from '#/core/state/gl'
import { LIVE_SCORING_SLICE } from '#/core/strings'

import { fetchClubsListThunk } from './requests'
import type { LiveScoringState } from './stateTypes'

interface Reply {
  payload: { data?: unknown }
}

/** The lists of the scoring hub. */
const liveScoringSlice = createGlSlice({
  name: LIVE_SCORING_SLICE,
  initialState: (): LiveScoringState => ({
    meta: { isLoading: false, error: '', clubsLoading: false },
    clubsList: [],
  }),
  reducers: {
    storeClubDetails: (state, { payload }: { payload: LiveScoringState['selectedClub'] }) =>
      void (state.selectedClub = payload),
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchClubsListThunk.pending, (state) => void (state.meta = { clubsLoading: true }))
      .addCase(fetchClubsListThunk.fulfilled, (state, { payload }: Reply) => {
        state.meta = { clubsLoading: false, status: 'success' }
        state.clubsList = asKept(payload.data) ?? state.clubsList
      })
      .addCase(fetchClubsListThunk.rejected, (state) => void (state.meta = { clubsLoading: false }))
  },
})
export const { storeClubDetails } = liveScoringSlice.actions
glStore.add(liveScoringSlice)
