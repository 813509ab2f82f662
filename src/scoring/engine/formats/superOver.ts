import { customRound } from '#/core/format'
import { glDispatch } from '#/core/state/gl'

import { getOverNumber } from '../arithmetic/overs'
import { checkIsAllOut } from '../arithmetic/players'
import { isDismissal, isLegalBall, isSuperOverBall } from '../ballTypes'
import { setAllInningsData, setIsSuperOverClicked } from '../liveScoringState'
import { playOn, totalsOf } from '../recompute/innings'
import { inningsDataKeys } from '../scorebook'
import { getStoreData } from '../storeData'
import type { BallRecord } from '../stateTypes'
import { calculateTeamsDataForSuperOver } from './sides'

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

/** A side bats until it has had its over or lost two wickets. */
export const isSuperOverInningsComplete = (balls: BallRecord[]) =>
  balls.filter(isLegalBall).length >= getStoreData().ballsPerOver || balls.filter(isDismissal).length >= 2

/** Recomputes the last super over. Its second innings is current from its first record on. */
export function calculateSuperOverBalls() {
  const { first, second } = lastSuperOver()
  calculateInningsOfSuperOver(1, first)
  if (isSuperOverInningsComplete(first) && second.length) calculateInningsOfSuperOver(2, second)
}

function calculateInningsOfSuperOver(inningsNumber: 1 | 2, balls: BallRecord[]) {
  if (balls.length) calculateTeamsDataForSuperOver({ data: balls })
  playOn(inningsNumber, balls)
  const key = inningsDataKeys[inningsNumber - 1]!
  glDispatch(setAllInningsData({ ...getStoreData().matchInningsData, [key]: totalsOf(balls) }))
}

/** Whether the sides are level at the end of the match, or of a super over, so that a super over is due. */
export function checkIsSuperOver() {
  const { matchData, inningsNumber, ballsData, matchInningsData, battingTeamPlayers, actionsData } = getStoreData()
  const { seriesType, t2Target, t2RevisedOvers, overs } = matchData
  if (inningsNumber !== 2 || seriesType === 'Test') return false

  const { firstInningsData, secondInningsData } = matchInningsData
  const score = Number(secondInningsData.score)
  const isLevel =
    Number(firstInningsData.score) === score && ballsData.inning1Balls.length > 0 && ballsData.inning2Balls.length > 0
  if (getStoreData().isSuperOverClicked) return isLevel && isSuperOverInningsComplete(lastSuperOver().second)

  const isAllOut = checkIsAllOut({ outPlayersLength: secondInningsData.wickets ?? 0, battingTeamPlayers })
  const hasBowled = (limit: number) => {
    const bowled = getOverNumber({ inningsKey: 'secondInningsData', actionsData, ballsData, seriesType })
    return Number(bowled) === (seriesType === '100b' ? customRound(limit) * 5 : Number(limit))
  }
  return t2RevisedOvers && t2Target
    ? score === t2Target - 1 && (isAllOut || hasBowled(t2RevisedOvers))
    : isLevel && (isAllOut || hasBowled(overs))
}
