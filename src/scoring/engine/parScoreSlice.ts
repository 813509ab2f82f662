import { createAsyncThunk, createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'
import { PARSCORE_SLICE, PARSCORE_THUNK } from '#/core/strings'

/** The rain rule's par scores. */
export interface ParScoreTable {
  balls: {
    oversBowled: number | string
    oversRemaining: number | string
    /** The par score for 0 to 9 wickets lost. */
    data: number[]
  }[]
}

export const parScoreThunk = createAsyncThunk(
  PARSCORE_THUNK,
  async ({ clubId, matchId }: { clubId?: number | string; matchId?: number | string }) =>
    (
      await getApi<ResponseEnvelope<ParScoreTable | undefined>>(
        requestUrl('/scoring/livescore/getParScoreData', { clubId, matchId }),
      )
    )?.data,
)

interface ParScoreState {
  /** `requestId` is that of the table which was asked for last. */
  meta: { isLoading: boolean; status?: string; requestId?: string }
  data?: ParScoreTable
}

export const parScoreSlice = createSlice({
  name: PARSCORE_SLICE,
  initialState: { meta: { isLoading: false } } as ParScoreState,
  reducers: {
    setParScoreInStore: (state, { payload }: PayloadAction<ParScoreTable | undefined>) => void (state.data = payload),
  },
  extraReducers: (builder) =>
    builder
      // What was asked for before may be of another match.
      .addCase(parScoreThunk.pending, (_, { meta: { requestId } }) => ({ meta: { isLoading: true, requestId } }))
      .addCase(parScoreThunk.fulfilled, (state, { payload, meta: { requestId } }) => {
        if (requestId !== state.meta.requestId) return
        state.meta = { isLoading: false, status: 'success' }
        state.data = payload?.data
      })
      .addCase(parScoreThunk.rejected, (state, { meta: { requestId } }) => {
        if (requestId === state.meta.requestId) state.meta = { isLoading: false }
      }),
})
export const { setParScoreInStore } = parScoreSlice.actions
