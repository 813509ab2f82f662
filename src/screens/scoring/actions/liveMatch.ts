import { t } from '#/i18n'
import { backToHub, screenInFront } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'

import { changeMatch } from '../changeMatch'
import { isReadyTo } from '../offline/unsavedBalls'
import { returnToScoring } from './returnToScoring'

export async function changeMaxOvers(session: MatchSession, overs: number) {
  const isInFront = screenInFront()
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_MAX_OVERS(overs))
  if (await changeMatch(session, t('CHANGE_MAX_OVERS'), { overs: String(overs) })) returnToScoring(isInFront)
}

/** How a match that lasts for days can rest. */
export const breaks = ['Stumps', 'Lunch', 'Drinks', 'Tea', 'Delayed']

/** Tells the followers of the match why nobody plays, and leaves it until play goes on. */
export async function beginBreak(session: MatchSession, status: string) {
  const isInFront = screenInFront()
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_END_SCORING_SESSION)
  // Play may go on from another phone. Who has left meanwhile goes on himself.
  if (!(await isReadyTo('endSession', session)) || !isInFront()) return
  const hasBegun = await changeMatch(session, t('MATCH_STATUS'), { status })
  if (!isInFront()) session.loader.playOn()
  else if (hasBegun) backToHub()
}
