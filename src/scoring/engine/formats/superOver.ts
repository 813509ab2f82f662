import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { isSuperOverBall } from '../ballTypes'
import {
  setAllInningsData,
  setCurrentInningsBalls,
  setCurrentRunningOverNumber,
  setIsSuperOverClicked,
} from '../liveScoringState'
import { endOfMatch, isSuperOverInningsComplete } from '../matchRules'
import { playOn, totalsOf } from '../recompute/innings'
import { inningsDataKeys } from '../scorebook'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord } from '../stateTypes'
import { onClickStartNextInnings } from './nextInnings'
import { calculateTeamsDataForSuperOver, setTeamsData, teamToAnswerInSuperOver } from './sides'

/**
 * A super over is scored into the lists of innings 1 and 2, behind the match's own records. The first one of a match
 * has over number 0 there, the next one 1.
 */
function lastSuperOver(session: MatchSession) {
  const { inning1Balls, inning2Balls } = getStoreData(session).ballsData
  const over = inning1Balls.findLast(isSuperOverBall)?.over
  const ofInnings = (balls: typeof inning1Balls) => balls.filter((ball) => isSuperOverBall(ball) && ball.over === over)
  return { first: ofInnings(inning1Balls), second: ofInnings(inning2Balls) }
}

/** Whether a super over is being scored; after a load its records alone tell so. */
export function checkForSuperOver(session: MatchSession) {
  const { ballsData, isSuperOverClicked } = getStoreData(session)
  const isOn =
    isSuperOverClicked || ballsData.inning1Balls.some(isSuperOverBall) || ballsData.inning2Balls.some(isSuperOverBall)
  if (isOn) session.dispatch(setIsSuperOverClicked(true))
  return isOn
}

/** Recomputes the last super over. Its second innings is current from its first record on. */
export function calculateSuperOverBalls(session: MatchSession) {
  const { first, second } = lastSuperOver(session)
  calculateInningsOfSuperOver(session, 1, first)
  if (isSuperOverInningsComplete(session.continueScoring, first) && second.length)
    calculateInningsOfSuperOver(session, 2, second)
}

function calculateInningsOfSuperOver(session: MatchSession, inningsNumber: 1 | 2, balls: BallRecord[]) {
  if (inningsNumber === 2) setTeamsData(session, teamToAnswerInSuperOver(session))
  if (balls.length) calculateTeamsDataForSuperOver(session, { data: balls })
  playOn(session, inningsNumber, balls)
  const key = inningsDataKeys[inningsNumber - 1]!
  session.dispatch(setAllInningsData({ ...getStoreData(session).matchInningsData, [key]: totalsOf(session, balls) }))
}

/** Whether the sides are level at the end of the match, or of a super over, so that a super over is due. */
export const checkIsSuperOver = (session: MatchSession) => endOfMatch(session.continueScoring) === 'superOver'

/** Lets a team begin a super over. */
export function startSuperOver(session: MatchSession, teamId: number) {
  const { ballsData, matchData } = getStoreData(session)
  // One that has only a note has not begun.
  const last = ballsData.inning1Balls.findLast((ball) => isSuperOverBall(ball) && ball.bowler)
  session.dispatch(setIsSuperOverClicked(true))
  void onClickStartNextInnings(session, { inningsNumber: 1 })
  setTeamsData(session, teamId === matchData.teamOne ? 1 : 2)
  session.dispatch(setCurrentInningsBalls(ballsData.inning1Balls))
  session.dispatch(
    setCurrentRunningOverNumber({ completeOvers: last ? last.over + 1 : 0, completedBallsInCurrentOver: 0 }),
  )
  session.dispatch(
    setAllInningsData({ firstInningsData: {}, secondInningsData: {}, thirdInningsData: {}, fourthInningsData: {} }),
  )
  triggerForceUpdateForCreateBall()
}
