import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { LeagueListItem } from '#/api/leagues'

export const leagueSlice = createSlice({
  name: 'leagueSlice',
  initialState: {} as {
    /** The one of his leagues that the user opened last. Pages know their own league by their params. */
    selectedLeague?: Partial<LeagueListItem>
  },
  reducers: {
    setSelectedLeague: (state, { payload }: PayloadAction<Partial<LeagueListItem> | undefined>) =>
      void (state.selectedLeague = payload),
  },
})
export const { setSelectedLeague } = leagueSlice.actions
