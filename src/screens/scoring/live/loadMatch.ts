import type { MatchState } from '#/core/state/glTypes'
import { getIsConnected } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import {
  allBalls,
  clearDataContinueScoringData,
  fetchMissingTarget,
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

/** Play begins where the records end. Who is in it stays where he is, whatever comes of the match. */
function joinPlay(session: MatchSession) {
  const { currentInningsNumber, currentInningsBalls } = session.continueScoring
  if (currentInningsNumber > 1 || currentInningsBalls.length) recomputeMatch(session)
  else session.engine.calculateCurrentInningsData()
}

/** As long as a scorer waits for a match that the device has. */
const PATIENCE = 5000

/**
 * Opens a match for scoring. What a weak network has lost is asked for again: on a phone that is new to
 * the match he would enter from its first ball what the service has already. True when everything came.
 *
 * A line may also hold requests for minutes. `playAlone` says that play goes on with what the device has; the rest joins it.
 */
export async function openMatch(session: MatchSession, playAlone = () => {}) {
  visits.set(session, (visits.get(session) ?? 0) + 1)
  const isSameVisit = sameVisit(session)
  let isPlaying = false
  const recompute = () =>
    isPlaying || !isSameVisit() ? joinPlay(session) : session.engine.calculateCurrentInningsData()

  const timer = setTimeout(() => {
    if (!isSameVisit() || !isMatchKnown(session) || !session.device.getSavedBalls()) return
    recompute()
    isPlaying = true
    playAlone()
  }, PATIENCE)
  const hasLoaded = await loadMatch(session, recompute)
  const isComplete = hasLoaded || !getIsConnected(getState()) ? hasLoaded : await loadMatch(session, recompute)
  clearTimeout(timer)
  return isComplete
}

/** What the match lacked when it was opened comes with the network. */
export const loadMissingMatch = (session: MatchSession) => loadMatch(session, () => joinPlay(session))

/** Loads the match and tells the service that it is live. */
async function loadMatch(session: MatchSession, recompute: () => void) {
  const isSameVisit = sameVisit(session)
  const reply = await session.dispatch(getLiveMatchInfoThunk())
  // By now it may be lunch.
  if (reply?.data?.status !== 'live' && isSameVisit()) {
    await session.dispatch(saveLiveMatchInfoThunk({ matchID: session.matchId, status: 'live' }))
    await session.dispatch(getLiveMatchInfoThunk())
  }
  // Without an answer the records of the device serve.
  const balls = await session.dispatch(getBallsThunk())
  // The toss may have been changed, and the scorer gone before he heard of it.
  takeBackWrongOpeners(session)
  recompute()
  session.engine.getClientIdFromBallsData()
  await fetchMissingTarget(session)
  return Boolean(balls?.responseState) && isMatchKnown(session)
}

/** A match that is new to the device and was opened without an answer lacks players, names and overs. */
const isMatchKnown = (session: MatchSession) => Boolean(session.continueScoring.liveMatchDetails.matchId)

/** Without players and balls there is nothing that could be scored. */
export const isNothingKnown = ({ continueScoring: { liveMatchDetails, ballsData } }: MatchState) =>
  !liveMatchDetails.matchId && !allBalls(ballsData).length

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
