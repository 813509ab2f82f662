import type { RootState } from '#/app/store'

import type { MatchState } from './glTypes'

/**
 * Where shared state is read by name. Scoring selectors (the first groups) are for `useGlSelector` and for sessions, and
 * give nothing where a step of their path is missing; all others are for the store's `useSelector`.
 */

const scoring =
  <Key extends keyof MatchState['continueScoring'] & string>(key: Key) =>
  (state: MatchState): MatchState['continueScoring'][Key] =>
    state.continueScoring?.[key]
const options =
  <Key extends keyof MatchState['actions'] & string>(key: Key) =>
  (state: MatchState): MatchState['actions'][Key] =>
    state.actions?.[key]
// The running match
export const getStrikerData = scoring('striker')
export const getNonStrikerData = scoring('nonStriker')
export const getBowlerData = scoring('bowler')
export const getPrevBowlerData = scoring('prevBowler')
export const getBattingTeamName = scoring('battingTeamName')
export const getLiveMatchDetails = scoring('liveMatchDetails')
export const getCurrentInningNumber = scoring('currentInningsNumber')
export const getIsSuperOverClicked = scoring('isSuperOverClicked')

// The scoring options
export const getActionsData = options('actionsData')
export const getAddRemovePlayersType = options('addRemoveType')

// App-wide slices
export const getIsConnected = (state: RootState) => state.netInfo.isConnected
export const getNoInternetInfo = (state: RootState) => state.noInternetSlice
export const getDeeplinkPath = (state: RootState) => state.deeplink.deeplinkPath

// Other scoring slices of the store
export const getParScoreData = (state: RootState) => state.parScore

// Login state
export const getSkipLogin = (state: RootState) => state.login.skipLogin
export const getUserLoginDetails = (state: RootState) => state.login.loginDetails
export const getOwnUserId = (state: RootState) => state.login.loginDetails?.userId

// Match creation
export const getPlayersBattiongPositions = (state: RootState) => state.createMatch.playersBattingPositions

// Leagues
export const getSelectedLeague = (state: RootState) => state.league.selectedLeague
