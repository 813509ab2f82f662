import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

type Id = number | string

/** A league as lists and links name it; links know only its id. */
export interface SelectedLeague {
  clubId?: Id
  [field: string]: unknown
}

interface MatchesResultFilter {
  seriesId?: Id
  teamId?: Id
  year?: Id
}

interface LeagueCacheEntry {
  data: {
    matchesResultFilter?: MatchesResultFilter
    leagueTeamFilter?: { seriesId: { id: Id; value: string } }
    showShareActionSheet?: boolean
  }
}

/** The league that is shown, and what is known of each league that was opened, by its club id. */
interface LeagueState {
  selectedLeague?: SelectedLeague
  [clubId: number]: LeagueCacheEntry
}

function entryOf(state: LeagueState, league = state.selectedLeague) {
  const clubId = Number(league?.clubId ?? 0)
  return (state[clubId] ??= { data: {} }).data
}

export const leagueSlice = createSlice({
  name: 'leagueSlice',
  initialState: {} as LeagueState,
  reducers: {
    /** A league opens with its results unfiltered. */
    setSelectedLeague: (state, { payload }: PayloadAction<SelectedLeague | undefined>) => {
      delete entryOf(state, payload).matchesResultFilter
      state.selectedLeague = payload
    },
    setMatchesResultFilter: (state, { payload }: PayloadAction<MatchesResultFilter>) => {
      const entry = entryOf(state)
      entry.matchesResultFilter = { ...entry.matchesResultFilter, ...payload }
    },
    setLeagueTeamFilter: (state, { payload }: PayloadAction<{ seriesId: { id: Id; value: string } }>) =>
      void (entryOf(state).leagueTeamFilter = payload),
    setShowShareActionSheet: (state, { payload }: PayloadAction<boolean>) =>
      void (entryOf(state).showShareActionSheet = payload),
  },
})
export const { setSelectedLeague, setMatchesResultFilter, setLeagueTeamFilter, setShowShareActionSheet } =
  leagueSlice.actions

/** The year and series that the pills of the league's tabs show. */
export const filterSlice = createSlice({
  name: 'filter',
  initialState: {
    selectedYear: 'All Years',
    selectedSeriesId: '' as Id,
    selectedSeriesName: '',
    hasInitialized: false,
  },
  reducers: {
    setSelectedSeries: (state, { payload }: PayloadAction<{ id: Id; seriesName: string }>) => {
      state.selectedSeriesId = payload.id
      state.selectedSeriesName = payload.seriesName
    },
  },
})
export const { setSelectedSeries } = filterSlice.actions
