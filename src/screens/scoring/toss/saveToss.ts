import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { t } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, setChangeTossState, type MatchSession } from '#/scoring/engine'

import { changeMatch } from '../changeMatch'

export interface Toss {
  winner: number
  batsFirst: number
}

/** Tells the service who won the toss and who bats. Until the match has come back, nobody knows the sides. */
export async function saveToss(session: MatchSession, { winner, batsFirst }: Toss) {
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_TOSS(winner, batsFirst))
  const isSaved = await changeMatch(session, t('CHANGE_TOSS'), { battingFirst: batsFirst, tossWon: winner })
  if (isSaved && (await session.loader.loadMatch())) session.dispatch(setChangeTossState(false))
  triggerForceUpdateForCreateBall()
}
