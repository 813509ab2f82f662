/*
 * Remembers which series is selected, whether its share sheet shows, and the details of series by
 * id. Details aren't set by an action of the slice: they arrive when `getSeriesDetailsThunk` is
 * fulfilled.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { getSeriesDetailsThunk } from './leagueThunks'
import type { Id, SeriesInfo } from './leagueTypes'

/** The series that is shown, and what is known of each series that was opened, by its id. */
interface LeagueSeriesState {
  selectedSeriesId?: Id
  showShareActionSheetForSeries?: boolean
  [seriesId: number]: { seriesDetails: SeriesInfo }
}

export const leagueSeriesSlice = createSlice({
  name: 'leagueSeriesSlice',
  initialState: {} as LeagueSeriesState,
  reducers: {
    // `void` makes the reducer return undefined; Immer throws when a reducer both changes the
    // draft and returns another value.
    setSelectedSeriesId: (state, { payload }: PayloadAction<LeagueSeriesState['selectedSeriesId']>) =>
      void (state.selectedSeriesId = payload),
    setShowShareActionSheetForSeries: (state, { payload }: PayloadAction<boolean>) =>
      void (state.showShareActionSheetForSeries = payload),
  },
  extraReducers: (builder) => {
    builder.addCase(getSeriesDetailsThunk.fulfilled, (state, { payload, meta }) => {
      // Filed under the id that was asked for, not the selected one, so a late answer can't
      // overwrite another series. A reply without data leaves the earlier entry as it was.
      if (payload?.data) state[Number(meta.arg.seriesId)] = { seriesDetails: payload.data }
    })
  },
})
export const { setSelectedSeriesId, setShowShareActionSheetForSeries } = leagueSeriesSlice.actions
