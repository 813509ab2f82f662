import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { getTeamThunk } from './leagueThunks'
import type { Id, TeamDetails } from './leagueTypes'

interface TeamCacheEntry {
  data: {
    teamDetails?: TeamDetails
    /** The league that the team was opened from. */
    selectedClubId?: Id
  }
}

/** The team that is shown, and what is known of each team that was opened, by its id. */
interface LeagueTeamState {
  selectedTeam?: Id
  showShareActionSheetForTeam?: boolean
  [teamId: number]: TeamCacheEntry
}

const entryOf = (state: LeagueTeamState, teamId = state.selectedTeam) =>
  (state[Number(teamId ?? 0)] ??= { data: {} }).data

export const leagueTeamSlice = createSlice({
  name: 'leagueTeamSlice',
  initialState: {} as LeagueTeamState,
  reducers: {
    setSelectedTeam: (state, { payload }: PayloadAction<Id | undefined>) => void (state.selectedTeam = payload),
    /** Kept with the selected team, so select the team first. */
    setSelectedClubId: (state, { payload }: PayloadAction<Id>) => void (entryOf(state).selectedClubId = payload),
    setShowShareActionSheetForTeam: (state, { payload }: PayloadAction<boolean>) =>
      void (state.showShareActionSheetForTeam = payload),
  },
  extraReducers: (builder) => {
    builder.addCase(getTeamThunk.fulfilled, (state, { payload, meta }) => {
      if (payload?.data) entryOf(state, meta.arg.teamId).teamDetails = payload.data
    })
  },
})
export const { setSelectedTeam, setSelectedClubId, setShowShareActionSheetForTeam } = leagueTeamSlice.actions
