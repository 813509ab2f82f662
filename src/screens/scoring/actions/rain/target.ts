import { screenInFront } from '#/navigation/navigate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  getLiveMatchInfoThunk,
  updateRevisedDlDetailsThunk,
  tellRefusal,
  type MatchSession,
} from '#/scoring/engine'

import { commentOnLastBall } from '../comments/comments'
import { returnToScoring } from '../returnToScoring'

interface Target {
  runs: number
  overs: number
}

/** Sets what the side batting second needs after rain, and tells the followers. */
export async function changeTarget(session: MatchSession, { runs, overs }: Target) {
  const isInFront = screenInFront()
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_TARGET_RUNS(runs, overs))
  const reply = await session.dispatch(updateRevisedDlDetailsThunk({ revisedTarget: runs, revisedOvers: overs }))
  if (reply?.responseState) {
    await session.dispatch(getLiveMatchInfoThunk())
    if (session.continueScoring.currentInningsBalls.length) {
      await commentOnLastBall(
        session,
        `"<b>Interruption occurred - ${overs} overs reduced and revised target is ${runs}</b>"`,
      )
    }
  } else tellRefusal(session, reply)
  returnToScoring(isInFront)
}
