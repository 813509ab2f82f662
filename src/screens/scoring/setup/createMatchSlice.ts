import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { CREATE_MATCH_THUNK } from '#/core/strings'
import type { PlayerId, PlayerNames } from '#/scoring/engine/stateTypes'
import type { SelectOption } from '#/ui/controls/SelectModalComponent'

import {
  maximumPlayers,
  teamNumbers,
  teamOf,
  type MatchCreationDetails,
  type TeamNumber,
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

/** Who umpires at one end: a person, or a team that sends one of its players. */
export interface Umpire {
  person?: { id: SelectOption['id']; value?: string }
  team?: SelectOption
}

interface CreateMatchState {
  /** What is agreed for the fixture; missing until it has loaded. */
  matchDetails?: MatchCreationDetails
  /** Overs of an innings. */
  overs: number
  umpires: Record<UmpireNumber, Umpire>
  teamSheets: Record<TeamNumber, TeamSheet>
  /** The lists offer everybody of the club in place of the team. */
  showClubPlayers: boolean
  playersBattingPositions: Record<string, number>
  /** The match is being created: nothing may change meanwhile. */
  isCreating: boolean
}

const blankTeamSheets = () => ({ 1: blankTeamSheet(), 2: blankTeamSheet() })

const initialState = (): CreateMatchState => ({
  matchDetails: undefined,
  overs: 20,
  umpires: { 1: {}, 2: {} },
  teamSheets: blankTeamSheets(),
  showClubPlayers: false,
  playersBattingPositions: {},
  isCreating: false,
})

function listAllPlayers(state: CreateMatchState) {
  const { matchDetails, showClubPlayers } = state
  state.playersBattingPositions = { ...matchDetails?.playersLatestMatchBattingPosition }
  for (const team of teamNumbers) {
    state.teamSheets[team] = listPlayers(state.teamSheets[team], teamOf(matchDetails, team), showClubPlayers)
  }
}

type ForTeam<Fields> = PayloadAction<{ team: TeamNumber } & Fields>

/** Changes the sheet of the team that the action names. */
const onSheet =
  <Fields>(change: (sheet: TeamSheet, fields: Fields, state: CreateMatchState) => TeamSheet) =>
  (state: CreateMatchState, { payload }: ForTeam<Fields>) =>
    void (state.teamSheets[payload.team] = change(state.teamSheets[payload.team], payload, state))

/** All that the scorer chooses between a fixture and its live match. */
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
