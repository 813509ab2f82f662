import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { glDispatch } from '#/core/state/gl'

import { getBallsPerOverSeriesType, getHalfBallsLength } from '../arithmetic/overs'
import { checkIsAllOut } from '../arithmetic/players'
import { isLegalBall } from '../ballTypes'
import { setIsContinueFirstInnings, setIsContinueSecondInnings } from '../liveScoringState'
import { playOn } from '../recompute/innings'
import { getStoreData } from '../storeData'
import type { BallRecord, InningsData, PlayerNames } from '../stateTypes'
import { setTeamsData } from './sides'

/**
 * "2X": each side bats in two turns of half the match's balls. Team one, team two, and then both again, each going on
 * with the innings that it began.
 */

/** How far both sides are. */
function turns() {
  const { ballsData, ballsPerOver, matchData, matchInningsData } = getStoreData()
  const { firstInningsData, secondInningsData } = matchInningsData
  const isOut = ({ wickets = 0 }: Partial<InningsData>, battingTeamPlayers?: PlayerNames) =>
    checkIsAllOut({ outPlayersLength: wickets, battingTeamPlayers })
  return {
    half: getHalfBallsLength({ overs: matchData.overs, ballsPerOver }),
    ballsOfOne: ballsData.inning1Balls.filter(isLegalBall).length,
    ballsOfTwo: ballsData.inning2Balls.filter(isLegalBall).length,
    isOneOut: isOut(firstInningsData, matchData.players1),
    isTwoOut: isOut(secondInningsData, matchData.players2),
  }
}

/** Whether team one is in its second turn. Its balls tell so even after a load, when nobody has pressed "Continue". */
export function isSecondTurnOfTeamOne() {
  const { half, ballsOfOne, ballsOfTwo, isOneOut, isTwoOut } = turns()
  const { isContinueFirstInnings, isContinueSecondInnings, isSecondInningsClicked } = getStoreData()
  const hasTwoHadItsFirstTurn = ballsOfTwo === half || (isTwoOut && ballsOfTwo < half)
  if (isContinueSecondInnings || !hasTwoHadItsFirstTurn) return false

  const hasBegun = ballsOfOne > half
  return isOneOut ? isContinueFirstInnings && hasBegun && !isSecondInningsClicked : isContinueFirstInnings || hasBegun
}

export function startSecondInningsIn2XSeries() {
  const { matchData, inningsNumber, ballsData } = getStoreData()
  const { half, ballsOfOne } = turns()
  return (
    matchData.seriesType === '2X' && inningsNumber === 1 && ballsOfOne === half && ballsData.inning2Balls.length === 0
  )
}

export function showContinueFirstInningsButton() {
  const { inningsNumber, isContinueSecondInnings } = getStoreData()
  const { half, ballsOfTwo, isOneOut, isTwoOut } = turns()
  return inningsNumber === 2 && ((ballsOfTwo === half && !isContinueSecondInnings && !isOneOut) || isTwoOut)
}

/** The last legal ball of an over is its last one, and the over the last of the match. */
function isLastBallOfMatch(balls: BallRecord[]) {
  const { matchData, ballsPerOver } = getStoreData()
  const over = balls.at(-1)?.over ?? 0
  const lastLegalBall = balls.findLast((ball) => ball.over === over && isLegalBall(ball))
  const fullOver = ballsPerOver || getBallsPerOverSeriesType(matchData)
  return (lastLegalBall?.ball ?? 0) >= fullOver && over + 1 === Number(matchData.overs)
}

export function showContinueSecondInningsButton() {
  const { inningsNumber, isContinueSecondInnings, currentInningsBalls } = getStoreData()
  const isOneDone = (turns().isOneOut && !isContinueSecondInnings) || isLastBallOfMatch(currentInningsBalls)
  return inningsNumber === 1 && isOneDone
}

/** A side goes on with the innings that it began. */
function continueInnings(inningsNumber: 1 | 2) {
  setTeamsData(inningsNumber)
  playOn(inningsNumber)
  triggerForceUpdateForCreateBall()
}

export function onPressContinueFirstInnings() {
  glDispatch(setIsContinueFirstInnings(true))
  continueInnings(1)
}

export function onPressContinueSecondInnings() {
  glDispatch(setIsContinueSecondInnings(true))
  continueInnings(2)
}

/** After an undo: a second turn that has lost its first ball has not begun, and is offered again. */
export function rollBackTurn() {
  const { inningsNumber, ballsData, isContinueFirstInnings, isContinueSecondInnings } = getStoreData()
  const { half, ballsOfOne, ballsOfTwo, isOneOut } = turns()
  if (!isContinueFirstInnings) return

  if (inningsNumber === 1 && ballsOfOne === half && !isContinueSecondInnings && !isOneOut) {
    glDispatch(setIsContinueFirstInnings(false))
  }
  if (inningsNumber === 2 && ballsOfTwo === half && (isOneOut || isLastBallOfMatch(ballsData.inning1Balls))) {
    glDispatch(setIsContinueSecondInnings(false))
  }
}
