import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { createGlSlice } from '#/core/state/gl'
import { ADD_REMOVE_PLAYER_SLICE, COMMENT, LIVE_SCORING_SELECTED_TAB } from '#/core/strings'

import type { PlayerId } from './stateTypes'

/** The phrase that the scorer picked for the next comment. */
export const commentSlice = createGlSlice({
  name: COMMENT,
  initialState: () => ({ selectedComment: '' }),
  reducers: {
    setSelectedComment: (state, { payload }: { payload: string }) => void (state.selectedComment = payload),
  },
})
export const { setSelectedComment } = commentSlice.actions

/** A player entered during the match. He has a temporary id until the service creates him. */
export interface NewPlayer {
  firstName: string
  lastName: string
  jerseyNumber: string
  email: string
  phoneNumber: string
  /** The association's own id for him. */
  customPlayerId: string
  newPlayerId?: number
}

interface AddRemovePlayersState {
  addedTeamOnePlayers: PlayerId[]
  addedTeamTwoPlayers: PlayerId[]
  removedTeamOnePlayers: PlayerId[]
  removedTeamTwoPlayers: PlayerId[]
  teamOneNewPlayers: NewPlayer[]
  teamTwoNewPlayers: NewPlayer[]
}

const replace =
  <Field extends keyof AddRemovePlayersState>(field: Field) =>
  (state: AddRemovePlayersState, { payload }: PayloadAction<AddRemovePlayersState[Field]>) =>
    void (state[field] = payload)

/** The players whom the scorer is adding to the sides of the running match or taking out of them. */
export const addRemovePlayersSlice = createSlice({
  name: ADD_REMOVE_PLAYER_SLICE,
  initialState: {
    addedTeamOnePlayers: [],
    addedTeamTwoPlayers: [],
    removedTeamOnePlayers: [],
    removedTeamTwoPlayers: [],
    teamOneNewPlayers: [],
    teamTwoNewPlayers: [],
  } as AddRemovePlayersState,
  reducers: {
    setAddedTeamOnePlayers: replace('addedTeamOnePlayers'),
    setAddedTeamTwoPlayers: replace('addedTeamTwoPlayers'),
    setRemovedTeamOnePlayers: replace('removedTeamOnePlayers'),
    setRemovedTeamTwoPlayers: replace('removedTeamTwoPlayers'),
    setTeamOneNewPlayers: replace('teamOneNewPlayers'),
    setTeamTwoNewPlayers: replace('teamTwoNewPlayers'),
  },
})
export const {
  setAddedTeamOnePlayers,
  setAddedTeamTwoPlayers,
  setRemovedTeamOnePlayers,
  setRemovedTeamTwoPlayers,
  setTeamOneNewPlayers,
  setTeamTwoNewPlayers,
} = addRemovePlayersSlice.actions

export const liveScoringSelectedTabSlice = createSlice({
  name: LIVE_SCORING_SELECTED_TAB,
  initialState: {} as { selectedTab?: unknown },
  reducers: {
    setliveScoringSelectedTab: (state, { payload }: PayloadAction<unknown>) => void (state.selectedTab = payload),
  },
})
export const { setliveScoringSelectedTab } = liveScoringSelectedTabSlice.actions
