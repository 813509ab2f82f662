import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { getleaguesDetailsThunk } from './leagueThunks'
import type { Id, LeagueDetails, LeagueSocialData } from './leagueTypes'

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
    leagueDetails?: LeagueDetails
    leagueSocialData?: LeagueSocialData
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

const entryOf = (state: LeagueState, clubId = state.selectedLeague?.clubId) =>
  (state[Number(clubId ?? 0)] ??= { data: {} }).data

export const leagueSlice = createSlice({
  name: 'leagueSlice',
  initialState: {} as LeagueState,
  reducers: {
    /** A league opens with its results unfiltered. */
    setSelectedLeague: (state, { payload }: PayloadAction<SelectedLeague | undefined>) => {
      delete entryOf(state, payload?.clubId ?? 0).matchesResultFilter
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
    /** Turns following on or off, for the selected league unless another is named. */
    updateFollowCount: (state, { payload: clubId }: PayloadAction<Id | undefined>) => {
      const social = (entryOf(state, clubId).leagueSocialData ??= {})
      const isFollowing = social.following === 1
      social.followersCount = isFollowing ? (social.followersCount ?? 1) - 1 : (social.followersCount ?? 0) + 1
      social.following = isFollowing ? 0 : 1
    },
  },
  extraReducers: (builder) => {
    builder.addCase(getleaguesDetailsThunk.fulfilled, (state, { payload, meta }) => {
      if (payload?.data) entryOf(state, meta.arg.clubId).leagueDetails = payload.data
    })
  },
})
export const {
  setSelectedLeague,
  setMatchesResultFilter,
  setLeagueTeamFilter,
  setShowShareActionSheet,
  updateFollowCount,
} = leagueSlice.actions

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
