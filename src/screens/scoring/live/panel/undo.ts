import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { setIsUndoClicked, type MatchSession } from '#/scoring/engine'

/** Takes back what the scorer did last, one thing at a time. */
export async function undo(session: MatchSession) {
  if (session.continueScoring.isUndoClicked) return
  session.dispatch(setIsUndoClicked(true))
  try {
    await session.engine.deleteBall()
  } finally {
    session.dispatch(setIsUndoClicked(false))
    triggerForceUpdateForCreateBall()
  }
}
