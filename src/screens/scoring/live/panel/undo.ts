import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import {
  ballsInPlay,
  CricketController,
  setCurrentOverMaxBalls,
  setIsBowlerRetired,
  setIsUndoClicked,
  setShowBowlerRunup,
  type BallRecord,
  type ContinueScoringState,
} from '#/scoring/engine'

import { forgetAskedEnds } from '../loadMatch'
import { nextPanel } from './nextPanel'

/** The choice of two batters and a bowler, which opens a match. */
const OPENING_RECORDS = 3

const isMatchComment = ({ ballRequestFrom }: BallRecord) => ballRequestFrom === 'matchLevelComment'

/** Whether the innings has nothing yet but the choice of its first players, and comments. */
export const hasOnlyOpeners = ({ currentInningsBalls }: ContinueScoringState) =>
  currentInningsBalls.filter((ball) => !isMatchComment(ball)).length <= OPENING_RECORDS

/**
 * Whether the match waited only for what the scorer asked for by mistake: an end that play hasn't brought, or another
 * bowler. Then no ball is to go for it.
 */
function takeBackRequest() {
  const panel = nextPanel(getGlState())
  forgetAskedEnds()
  const { continueScoring: match } = getGlState()
  if (match.isBowlerRetired) {
    glDispatch(setIsBowlerRetired(false))
    new CricketController().calculateBowlersData({ data: ballsInPlay(match) })
  }
  return nextPanel(getGlState()) !== panel
}

/** Takes back the last entry. What opened the match stays: the toss and the settings correct that. */
export async function undo() {
  const { continueScoring: match, actions } = getGlState()
  if (match.isUndoClicked) return
  if (takeBackRequest()) return triggerForceUpdateForCreateBall()
  if (actions.actionsData.enableCaptureBallRunup) glDispatch(setShowBowlerRunup(true))

  const isOpening =
    match.currentInningsNumber === 1 &&
    !match.isSuperOverClicked &&
    match.liveMatchDetails.seriesType !== 'PairCricket' &&
    hasOnlyOpeners(match)
  if (isOpening) return triggerForceUpdateForCreateBall()

  glDispatch(setIsUndoClicked(true))
  if (match.currentOverMaxBalls > match.ballsPerOver) {
    glDispatch(setCurrentOverMaxBalls(match.currentOverMaxBalls - 1))
  }
  try {
    await new CricketController().deleteBall()
  } finally {
    glDispatch(setIsUndoClicked(false))
    triggerForceUpdateForCreateBall()
  }
}
