import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

type Id = number | string

interface TeamCacheEntry {
  data: {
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

export const leagueTeamSlice = createSlice({
  name: 'leagueTeamSlice',
  initialState: {} as LeagueTeamState,
  reducers: {
    setSelectedTeam: (state, { payload }: PayloadAction<Id | undefined>) => void (state.selectedTeam = payload),
    /** Kept with the selected team, so select the team first. */
    setSelectedClubId: (state, { payload }: PayloadAction<Id>) => {
      const entry = (state[Number(state.selectedTeam ?? 0)] ??= { data: {} })
      entry.data.selectedClubId = payload
    },
    setShowShareActionSheetForTeam: (state, { payload }: PayloadAction<boolean>) =>
      void (state.showShareActionSheetForTeam = payload),
  },
})
export const { setSelectedTeam, setSelectedClubId, setShowShareActionSheetForTeam } = leagueTeamSlice.actions
