import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { LeagueListItem } from '#/api/leagues'

export const leagueSlice = createSlice({
  name: 'leagueSlice',
  initialState: {} as {
    /** The one whose page, series or team was opened last, for pages that belong to none. The others have it in their params. */
    selectedLeague?: Partial<LeagueListItem>
  },
  reducers: {
    setSelectedLeague: (state, { payload }: PayloadAction<Partial<LeagueListItem> | undefined>) =>
      void (state.selectedLeague = payload),
  },
})
export const { setSelectedLeague } = leagueSlice.actions
