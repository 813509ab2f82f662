import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { LeagueListItem } from '#/api/leagues'

export const leagueSlice = createSlice({
  name: 'leagueSlice',
  initialState: {} as {
    /** The one whose page, series or team was looked at last. Pages that belong to a league know it by their params. */
    selectedLeague?: Partial<LeagueListItem>
  },
  reducers: {
    setSelectedLeague: (state, { payload }: PayloadAction<Partial<LeagueListItem> | undefined>) =>
      void (state.selectedLeague = payload),
  },
})
export const { setSelectedLeague } = leagueSlice.actions
