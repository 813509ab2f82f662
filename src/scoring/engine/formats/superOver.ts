import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'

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
import { getStoreData } from '../storeData'
import type { BallRecord } from '../stateTypes'
import { onClickStartNextInnings } from './nextInnings'
import { calculateTeamsDataForSuperOver, setTeamsData, teamToAnswerInSuperOver } from './sides'

/**
 * A super over is scored into the lists of innings 1 and 2, behind the match's own records. The first one of a match
 * has over number 0 there, the next one 1.
 */
function lastSuperOver() {
  const { inning1Balls, inning2Balls } = getStoreData().ballsData
  const over = inning1Balls.findLast(isSuperOverBall)?.over
  const ofInnings = (balls: typeof inning1Balls) => balls.filter((ball) => isSuperOverBall(ball) && ball.over === over)
  return { first: ofInnings(inning1Balls), second: ofInnings(inning2Balls) }
}

/** Whether a super over is being scored; after a load its records alone tell so. */
export function checkForSuperOver() {
  const { ballsData, isSuperOverClicked } = getStoreData()
  const isOn =
    isSuperOverClicked || ballsData.inning1Balls.some(isSuperOverBall) || ballsData.inning2Balls.some(isSuperOverBall)
  if (isOn) glDispatch(setIsSuperOverClicked(true))
  return isOn
}

/** Recomputes the last super over. Its second innings is current from its first record on. */
export function calculateSuperOverBalls() {
  const { first, second } = lastSuperOver()
  calculateInningsOfSuperOver(1, first)
  if (isSuperOverInningsComplete(getGlState().continueScoring, first) && second.length)
    calculateInningsOfSuperOver(2, second)
}

function calculateInningsOfSuperOver(inningsNumber: 1 | 2, balls: BallRecord[]) {
  if (inningsNumber === 2) setTeamsData(teamToAnswerInSuperOver())
  if (balls.length) calculateTeamsDataForSuperOver({ data: balls })
  playOn(inningsNumber, balls)
  const key = inningsDataKeys[inningsNumber - 1]!
  glDispatch(setAllInningsData({ ...getStoreData().matchInningsData, [key]: totalsOf(balls) }))
}

/** Whether the sides are level at the end of the match, or of a super over, so that a super over is due. */
export const checkIsSuperOver = () => endOfMatch(getGlState().continueScoring) === 'superOver'

/** Lets a team begin a super over. */
export function startSuperOver(teamId: number) {
  const { ballsData, matchData } = getStoreData()
  // One that has only a note has not begun.
  const last = ballsData.inning1Balls.findLast((ball) => isSuperOverBall(ball) && ball.bowler)
  glDispatch(setIsSuperOverClicked(true))
  void onClickStartNextInnings({ inningsNumber: 1 })
  setTeamsData(teamId === matchData.teamOne ? 1 : 2)
  glDispatch(setCurrentInningsBalls(ballsData.inning1Balls))
  glDispatch(setCurrentRunningOverNumber({ completeOvers: last ? last.over + 1 : 0, completedBallsInCurrentOver: 0 }))
  glDispatch(
    setAllInningsData({ firstInningsData: {}, secondInningsData: {}, thirdInningsData: {}, fourthInningsData: {} }),
  )
  triggerForceUpdateForCreateBall()
}
