import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import {
  ballsInPlay,
  forgetAskedEnds,
  setCurrentOverMaxBalls,
  setIsBowlerRetired,
  setIsPlusOneBallClicked,
  setIsUndoClicked,
  setShowBowlerRunup,
  takeBackStart,
  type BallRecord,
  type ContinueScoringState,
  type MatchSession,
} from '#/scoring/engine'

import { isRunupOpen } from '../../actions/playersAndOvers'
import { nextPanel } from './nextPanel'

/** The choice of two batters and a bowler, which opens a match. */
const OPENING_RECORDS = 3

const isMatchComment = ({ ballRequestFrom }: BallRecord) => ballRequestFrom === 'matchLevelComment'

/** Whether the innings has nothing yet but the choice of its first players, and comments. */
export const hasOnlyOpeners = ({ currentInningsBalls }: ContinueScoringState) =>
  currentInningsBalls.filter((ball) => !isMatchComment(ball)).length <= OPENING_RECORDS

/**
 * Whether the match waited only for what the scorer asked for by mistake: an end that play hasn't brought, another bowler,
 * or one more ball in an over. Then no ball is to go for it.
 */
function takeBackRequest(session: MatchSession) {
  const panel = nextPanel(session)
  forgetAskedEnds(session)
  if (!isRunupOpen(session)) session.dispatch(setIsPlusOneBallClicked(false))
  const { continueScoring: match } = session
  if (match.isBowlerRetired) {
    session.dispatch(setIsBowlerRetired(false))
    session.engine.calculateBowlersData({ data: ballsInPlay(match) })
    // The screen may still wait for a new batter.
    return true
  }
  return nextPanel(session) !== panel
}

/** A retirement stands in the record before it, or alone where that holds a dismissal. */
const isNotAlone = ({ ballType, comment }: BallRecord) => ballType !== 'No Count Ball' || Boolean(comment)

/** A batter who has retired goes on. The ball before that stays. */
function takeBackRetirement(session: MatchSession, ball: BallRecord) {
  const upload = session.engine.saveBallsInSever([{ ...ball, outMethod: '', outPerson: 0, isSaved: false }])
  session.engine.calculateCurrentInningsData()
  triggerForceUpdateForCreateBall()
  return upload
}

/** Takes back the last entry. What opened the match stays: the toss and the settings correct that. */
export async function undo(session: MatchSession) {
  const { continueScoring: match, actions } = session
  if (match.isUndoClicked) return
  if (takeBackRequest(session) || takeBackStart(session)) return triggerForceUpdateForCreateBall()
  const last = ballsInPlay(match).at(-1)
  if (last?.outMethod === 'rt' && isNotAlone(last)) return takeBackRetirement(session, last)
  if (session.engine.haveSwappedEnds()) {
    session.engine.swapEnds()
    return triggerForceUpdateForCreateBall()
  }
  if (actions.actionsData.enableCaptureBallRunup) session.dispatch(setShowBowlerRunup(true))

  const isOpening =
    !(last && isMatchComment(last)) &&
    match.currentInningsNumber === 1 &&
    !match.isSuperOverClicked &&
    match.liveMatchDetails.seriesType !== 'PairCricket' &&
    hasOnlyOpeners(match)
  if (isOpening) return triggerForceUpdateForCreateBall()

  session.dispatch(setIsUndoClicked(true))
  if (match.currentOverMaxBalls > match.ballsPerOver) {
    session.dispatch(setCurrentOverMaxBalls(match.currentOverMaxBalls - 1))
  }
  try {
    await session.engine.deleteBall()
  } finally {
    session.dispatch(setIsUndoClicked(false))
    triggerForceUpdateForCreateBall()
  }
}
