import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { setIsContinueFirstInnings, setIsContinueSecondInnings } from '../liveScoringState'
import { hasBegunSecondTurn, isFirstTurnBowled, isTeamOneOut, isTeamTwoOut, nextTurn, type Turn } from '../matchRules'
import { setIsSecondInningsClicked } from '../options'
import { playOn } from '../recompute/innings'
import type { MatchSession } from '../session'
import type { BallRecord } from '../stateTypes'
import { setTeamsData } from './sides'

/** "2X": how play passes between the turns of the sides. */

/** Whether team one is in its second turn. Its balls tell so even after a load, when nobody has pressed "Continue". */
export function isSecondTurnOfTeamOne(session: MatchSession) {
  const match = session.continueScoring
  const { inning1Balls, inning2Balls } = match.ballsData
  if (match.isContinueSecondInnings || hasBegunSecondTurn(match, inning2Balls)) return false
  if (match.isContinueFirstInnings) return true
  const hasTeamTwoHadTurn = isFirstTurnBowled(match, inning2Balls) || isTeamTwoOut(match)
  return hasTeamTwoHadTurn && hasBegunSecondTurn(match, inning1Balls) && !isTeamOneOut(match)
}

const isDue = (turn: Turn) => (session: MatchSession) => nextTurn(session) === turn
export const startSecondInningsIn2XSeries = isDue('startSecondInnings')
export const showContinueFirstInningsButton = isDue('continueFirstInnings')
export const showContinueSecondInningsButton = isDue('continueSecondInnings')

/** A side goes on with the innings that it began. */
function continueInnings(session: MatchSession, inningsNumber: 1 | 2) {
  setTeamsData(session, inningsNumber)
  playOn(session, inningsNumber)
  triggerForceUpdateForCreateBall()
}

export function onPressContinueFirstInnings(session: MatchSession) {
  session.dispatch(setIsContinueFirstInnings(true))
  session.dispatch(setIsContinueSecondInnings(false))
  continueInnings(session, 1)
}

export function onPressContinueSecondInnings(session: MatchSession) {
  session.dispatch(setIsContinueSecondInnings(true))
  session.dispatch(setIsSecondInningsClicked(false))
  continueInnings(session, 2)
}

/** After an undo: a second turn that has lost its first ball has not begun, and is offered again. */
export function rollBackTurn(session: MatchSession) {
  const match = session.continueScoring
  const { inning1Balls, inning2Balls } = match.ballsData
  const isBetweenTurns = (balls: BallRecord[]) => isFirstTurnBowled(match, balls) && !hasBegunSecondTurn(match, balls)
  if (match.currentInningsNumber === 1) {
    if (isBetweenTurns(inning1Balls)) session.dispatch(setIsContinueFirstInnings(false))
  } else if (isBetweenTurns(inning2Balls)) session.dispatch(setIsContinueSecondInnings(false))
}
