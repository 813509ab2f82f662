import { getGlState, glDispatch } from '#/core/state/gl'
import type { GlState } from '#/core/state/glTypes'
import { getIsConnected } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import {
  allBalls,
  clearDataContinueScoringData,
  CricketController,
  getBallsThunk,
  getLiveMatchInfoThunk,
  saveLiveMatchInfoThunk,
  setChangeTossState,
  setIsEndMatchClicked,
  setIsFourthInningsClicked,
  setIsSecondInningsClicked,
  setIsThirdInningsClicked,
} from '#/scoring/engine'

import { recomputeMatch } from '../reloadMatch'

const pickedMatch = () => {
  const { clubId, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  return { clubId, matchId }
}

/**
 * Opens the match that the scorer has picked. What a weak network has lost is asked for again: on a phone that is new to
 * the match he would enter from its first ball what the service has already. True when everything came.
 */
export async function openPickedMatch() {
  const hasLoaded = await loadMatch()
  return hasLoaded || !getIsConnected(getState()) ? hasLoaded : loadMatch()
}

const beginAfresh = () => new CricketController().calculateCurrentInningsData()

/** What the match lacked when it was opened comes with the network. Its scorer plays on where he is. */
export function loadMissingMatch() {
  const hasBegun = allBalls(getGlState().continueScoring.ballsData).length > 0
  return loadMatch(hasBegun ? recomputeMatch : beginAfresh)
}

/** Loads the match and tells the service that it is live. */
export async function loadMatch(recompute = beginAfresh) {
  const match = pickedMatch()
  const reply = await glDispatch(getLiveMatchInfoThunk(match))
  if (reply?.data?.status !== 'live') {
    await glDispatch(saveLiveMatchInfoThunk({ ...match, data: { matchID: match.matchId, status: 'live' } }))
    await glDispatch(getLiveMatchInfoThunk(match))
  }
  const hasBalls = await loadBalls(recompute)
  return hasBalls && isMatchKnown()
}

/** A match that is new to the device and was opened without an answer lacks players, names and overs. */
const isMatchKnown = () => Boolean(getGlState().continueScoring.liveMatchDetails.matchId)

/** Without players and balls there is nothing that could be scored. */
export const isNothingKnown = ({ continueScoring: { liveMatchDetails, ballsData } }: GlState) =>
  !liveMatchDetails.matchId && !allBalls(ballsData).length

/** Loads the records alone. Without an answer those of the device serve. */
export async function loadBalls(recompute = beginAfresh) {
  const reply = await glDispatch(getBallsThunk(pickedMatch()))
  recompute()
  new CricketController().getClientIdFromBallsData()
  return Boolean(reply?.responseState)
}

/** What the scorer asked of this match must not reach the next one. */
export function leaveMatch() {
  glDispatch(clearDataContinueScoringData())
  glDispatch(setChangeTossState(false))
  forgetAskedEnds()
}

/** Forgets the end of an innings or of the match that the scorer asked for before play brought it. */
export function forgetAskedEnds() {
  const ends = [setIsEndMatchClicked, setIsSecondInningsClicked, setIsThirdInningsClicked, setIsFourthInningsClicked]
  for (const setIsAsked of ends) glDispatch(setIsAsked(false))
}
