import type { MatchState } from '#/core/state/glTypes'
import { getIsConnected } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import {
  allBalls,
  clearDataContinueScoringData,
  getBallsThunk,
  getLiveMatchInfoThunk,
  saveLiveMatchInfoThunk,
  setChangeTossState,
  setIsEndMatchClicked,
  setIsFourthInningsClicked,
  setIsSecondInningsClicked,
  setIsThirdInningsClicked,
  type MatchSession,
} from '#/scoring/engine'

import { recomputeMatch } from '../reloadMatch'
import { takeBackWrongOpeners } from '../toss/saveToss'

/** How often each match was opened. */
const visits = new WeakMap<MatchSession, number>()

/** Tells later whether the scorer has opened the match anew since. */
function sameVisit(session: MatchSession) {
  const visit = visits.get(session)
  return () => visits.get(session) === visit
}

/** Begins play where the records end. What an earlier visit to the match has asked for moves the scorer no more. */
export function beginPlay(session: MatchSession) {
  const isSameVisit = sameVisit(session)
  return () => (isSameVisit() ? session.engine.calculateCurrentInningsData() : recomputeMatch(session))
}

/**
 * Opens a match for scoring. What a weak network has lost is asked for again: on a phone that is new to
 * the match he would enter from its first ball what the service has already. True when everything came.
 */
export async function openMatch(session: MatchSession) {
  visits.set(session, (visits.get(session) ?? 0) + 1)
  const recompute = beginPlay(session)
  const hasLoaded = await loadMatch(session, recompute)
  return hasLoaded || !getIsConnected(getState()) ? hasLoaded : loadMatch(session, recompute)
}

/** What the match lacked when it was opened comes with the network. Its scorer plays on where he is. */
export function loadMissingMatch(session: MatchSession) {
  const hasBegun = allBalls(session.continueScoring.ballsData).length > 0
  return loadMatch(session, hasBegun ? () => recomputeMatch(session) : beginPlay(session))
}

/** Loads the match and tells the service that it is live. */
async function loadMatch(session: MatchSession, recompute: () => void) {
  const isSameVisit = sameVisit(session)
  const reply = await session.dispatch(getLiveMatchInfoThunk())
  // By now it may be lunch.
  if (reply?.data?.status !== 'live' && isSameVisit()) {
    await session.dispatch(saveLiveMatchInfoThunk({ matchID: session.matchId, status: 'live' }))
    await session.dispatch(getLiveMatchInfoThunk())
  }
  const hasBalls = await loadBalls(session, recompute)
  return hasBalls && isMatchKnown(session)
}

/** A match that is new to the device and was opened without an answer lacks players, names and overs. */
const isMatchKnown = (session: MatchSession) => Boolean(session.continueScoring.liveMatchDetails.matchId)

/** Without players and balls there is nothing that could be scored. */
export const isNothingKnown = ({ continueScoring: { liveMatchDetails, ballsData } }: MatchState) =>
  !liveMatchDetails.matchId && !allBalls(ballsData).length

/** Loads the records alone. Without an answer those of the device serve. */
export async function loadBalls(session: MatchSession, recompute: () => void) {
  const reply = await session.dispatch(getBallsThunk())
  // The toss may have been changed, and the scorer gone before he heard of it.
  takeBackWrongOpeners(session)
  recompute()
  session.engine.getClientIdFromBallsData()
  return Boolean(reply?.responseState)
}

/** What the scorer asked for and play hasn't brought is forgotten when he leaves. */
export function leaveMatch(session: MatchSession) {
  session.dispatch(clearDataContinueScoringData())
  session.dispatch(setChangeTossState(false))
  forgetAskedEnds(session)
}

/** Forgets the end of an innings or of the match that the scorer asked for before play brought it. */
export function forgetAskedEnds(session: MatchSession) {
  const ends = [setIsEndMatchClicked, setIsSecondInningsClicked, setIsThirdInningsClicked, setIsFourthInningsClicked]
  for (const setIsAsked of ends) session.dispatch(setIsAsked(false))
}
