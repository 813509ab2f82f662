import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { CREATE_MATCH_THUNK } from '#/core/strings'
import type { PlayerId, PlayerNames } from '#/scoring/engine'

import {
  appointedUmpire,
  maximumPlayers,
  teamNumbers,
  teamOf,
  type MatchCreationDetails,
  type TeamNumber,
  type Umpire,
  type UmpireNumber,
} from './matchCreationDetails'
import {
  addNewPlayer,
  blankTeamSheet,
  listPlayers,
  removeNewPlayer,
  sortPlayers,
  takeClubPlayers,
  togglePlayer,
  type AddedPlayer,
  type PlayerOption,
  type PlayerOrder,
  type TeamSheet,
} from './players/teamSheet'

/** All that the scorer chooses between a fixture and its live match. */
export interface MatchSetup {
  /** What is agreed for the fixture; missing until it has loaded. */
  matchDetails?: MatchCreationDetails
  /** What the scorer chose in place of what is agreed: the overs of an innings, and the umpires. */
  overs?: number
  umpires: Partial<Record<UmpireNumber, Umpire>>
  teamSheets: Record<TeamNumber, TeamSheet>
  /** The lists offer everybody of the club in place of the team. */
  showClubPlayers: boolean
  playersBattingPositions: Record<string, number>
  /** The match is being created: nothing may change meanwhile. */
  isCreating: boolean
}

const blankTeamSheets = () => ({ 1: blankTeamSheet(), 2: blankTeamSheet() })

const initialState = (): MatchSetup => ({
  matchDetails: undefined,
  overs: undefined,
  umpires: {},
  teamSheets: blankTeamSheets(),
  showClubPlayers: false,
  playersBattingPositions: {},
  isCreating: false,
})

function listAllPlayers(state: MatchSetup) {
  const { matchDetails, showClubPlayers } = state
  state.playersBattingPositions = { ...matchDetails?.playersLatestMatchBattingPosition }
  for (const team of teamNumbers) {
    state.teamSheets[team] = listPlayers(state.teamSheets[team], teamOf(matchDetails, team), showClubPlayers)
  }
}

type ForTeam<Fields> = PayloadAction<{ team: TeamNumber } & Fields>

/** Changes the sheet of the team that the action names. */
const onSheet =
  <Fields>(change: (sheet: TeamSheet, fields: Fields, state: MatchSetup) => TeamSheet) =>
  (state: MatchSetup, { payload }: ForTeam<Fields>) =>
    void (state.teamSheets[payload.team] = change(state.teamSheets[payload.team], payload, state))

export const createMatchSlice = createSlice({
  name: CREATE_MATCH_THUNK,
  initialState: initialState(),
  reducers: {
    setMatchDetails: (state, { payload }: PayloadAction<MatchCreationDetails | undefined>) => {
      state.matchDetails = payload
      listAllPlayers(state)
    },
    setOvers: (state, { payload }: PayloadAction<number>) => void (state.overs = payload),
    setUmpire: (state, { payload: { number, ...umpire } }: PayloadAction<{ number: UmpireNumber } & Umpire>) =>
      void (state.umpires[number] = umpire),

    /** Sides of club players are picked afresh. Back with the teams' own players, those who were picked stay. */
    setShowClubPlayers: (state, { payload }: PayloadAction<boolean>) => {
      state.showClubPlayers = payload
      if (payload) state.teamSheets = blankTeamSheets()
      listAllPlayers(state)
    },
    selectPlayer: onSheet<{ id: PlayerId }>((sheet, { id }, { matchDetails }) =>
      togglePlayer(sheet, id, maximumPlayers(matchDetails)),
    ),
    enterNewPlayer: onSheet<{ player: AddedPlayer }>((sheet, { player }) => addNewPlayer(sheet, player)),
    dropNewPlayer: onSheet<{ id: PlayerId }>((sheet, { id }) => removeNewPlayer(sheet, id)),
    addClubPlayers: onSheet<{ players: PlayerNames }>((sheet, { players }) => takeClubPlayers(sheet, players)),
    setCaptain: onSheet<{ player: PlayerOption }>((sheet, { player }) => ({ ...sheet, captain: player })),
    setWicketKeeper: onSheet<{ player: PlayerOption }>((sheet, { player }) => ({ ...sheet, wicketKeeper: player })),
    sortTeam: onSheet<{ order: PlayerOrder }>((sheet, { order }, { playersBattingPositions }) => ({
      ...sheet,
      players: sortPlayers(sheet.players, order, playersBattingPositions),
    })),
    setBattingPosition: (state, { payload }: PayloadAction<{ playerId: PlayerId; position: number }>) =>
      void (state.playersBattingPositions[payload.playerId] = payload.position),

    /** For the next look at the two teams: nobody is picked. */
    clearTeamSheets: (state) => {
      state.showClubPlayers = false
      state.teamSheets = blankTeamSheets()
      listAllPlayers(state)
    },
    setIsCreating: (state, { payload }: PayloadAction<boolean>) => void (state.isCreating = payload),
    /** For the next fixture. */
    resetMatchCreation: initialState,
  },
})
export const {
  setMatchDetails,
  setOvers,
  setUmpire,
  setShowClubPlayers,
  selectPlayer,
  enterNewPlayer,
  dropNewPlayer,
  addClubPlayers,
  setCaptain,
  setWicketKeeper,
  sortTeam,
  setBattingPosition,
  clearTeamSheets,
  setIsCreating,
  resetMatchCreation,
} = createMatchSlice.actions

export const oversOf = ({ overs, matchDetails }: MatchSetup) => overs ?? (matchDetails?.maxOvers || 20)

export const umpireOf = ({ umpires, matchDetails }: MatchSetup, number: UmpireNumber) =>
  umpires[number] ?? appointedUmpire(matchDetails, number)
