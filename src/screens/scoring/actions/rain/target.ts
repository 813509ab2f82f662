import { showRefusal } from '#/core/rest/tellFailure'
import { getGlState, glDispatch } from '#/core/state/gl'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  getLiveMatchInfoThunk,
  updateRevisedDlDetailsThunk,
} from '#/scoring/engine'

import { commentOnLastBall } from '../comments/comments'
import { returnToScoring } from '../returnToScoring'

interface Target {
  runs: number
  overs: number
}

/** Sets what the side batting second needs after rain, and tells the followers. */
export async function changeTarget({ runs, overs }: Target) {
  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_TARGET_RUNS(runs, overs))
  const reply = await glDispatch(
    updateRevisedDlDetailsThunk({ clubId, matchId, revisedTarget: runs, revisedOvers: overs }),
  )
  if (reply?.responseState) {
    await glDispatch(getLiveMatchInfoThunk({ clubId, matchId }))
    if (getGlState().continueScoring.currentInningsBalls.length) {
      await commentOnLastBall(`"<b>Interruption occurred - ${overs} overs reduced and revised target is ${runs}</b>"`)
    }
  } else showRefusal(reply)
  returnToScoring()
}
