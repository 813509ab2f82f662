import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

interface LeagueSeriesState {
  selectedSeriesId?: number | string
  showShareActionSheetForSeries?: boolean
}

export const leagueSeriesSlice = createSlice({
  name: 'leagueSeriesSlice',
  initialState: {} as LeagueSeriesState,
  reducers: {
    setSelectedSeriesId: (state, { payload }: PayloadAction<LeagueSeriesState['selectedSeriesId']>) =>
      void (state.selectedSeriesId = payload),
    setShowShareActionSheetForSeries: (state, { payload }: PayloadAction<boolean>) =>
      void (state.showShareActionSheetForSeries = payload),
  },
})
export const { setSelectedSeriesId, setShowShareActionSheetForSeries } = leagueSeriesSlice.actions
