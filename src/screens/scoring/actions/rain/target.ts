import { t } from '#/i18n'
import { screenInFront } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, updateRevisedDlDetailsThunk, type MatchSession } from '#/scoring/engine'

import { isChanged } from '../../changeMatch'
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
  const isMade = await isChanged(
    session,
    t('CHANGE_TARGET_RUNS'),
    session.dispatch(updateRevisedDlDetailsThunk({ revisedTarget: runs, revisedOvers: overs })),
    ({ t2Target, t2RevisedOvers }) => Number(t2Target) === runs && Number(t2RevisedOvers) === overs,
  )
  if (isMade && session.continueScoring.currentInningsBalls.length) {
    await commentOnLastBall(
      session,
      `"<b>Interruption occurred - ${overs} overs reduced and revised target is ${runs}</b>"`,
    )
  }
  returnToScoring(isInFront)
}
