import { getGlState, glDispatch } from '#/core/state/gl'
import {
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

const pickedMatch = () => {
  const { clubId, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  return { clubId, matchId }
}

/** Loads the match that the scorer has picked and tells the service that it is live. True when its records came. */
export async function loadMatch() {
  const match = pickedMatch()
  const reply = await glDispatch(getLiveMatchInfoThunk(match))
  if (reply?.data?.status !== 'live') {
    await glDispatch(saveLiveMatchInfoThunk({ ...match, data: { matchID: match.matchId, status: 'live' } }))
    await glDispatch(getLiveMatchInfoThunk(match))
  }
  return loadBalls()
}

/** Loads the records alone. Without an answer those of the device serve. */
export async function loadBalls() {
  const reply = await glDispatch(getBallsThunk(pickedMatch()))
  const engine = new CricketController()
  engine.calculateCurrentInningsData()
  engine.getClientIdFromBallsData()
  return Boolean(reply?.responseState)
}

/** What the scorer asked of this match must not reach the next one. */
export function leaveMatch() {
  glDispatch(clearDataContinueScoringData())
  for (const setIsAsked of [
    setChangeTossState,
    setIsEndMatchClicked,
    setIsSecondInningsClicked,
    setIsThirdInningsClicked,
    setIsFourthInningsClicked,
  ]) {
    glDispatch(setIsAsked(false))
  }
}
