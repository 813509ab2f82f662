import { showRefusal } from '#/core/rest/tellFailure'
import { getGlState, glDispatch } from '#/core/state/gl'
import { backToHub } from '#/navigation/navigate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  getLiveMatchInfoThunk,
  saveLiveMatchInfoThunk,
  type LiveMatchDetails,
} from '#/scoring/engine'

import { saveEverything } from '../live/unsavedBalls'
import { returnToScoring } from './returnToScoring'

/** Changes the match at the service, and fetches it as it is then. True when the service took the change. */
async function changeMatch(change: { overs: string } | Pick<LiveMatchDetails, 'status'>) {
  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  const data = { matchID: matchId, ...change }
  const reply = await glDispatch(saveLiveMatchInfoThunk({ clubId, matchId, data }))
  if (reply?.responseState) await glDispatch(getLiveMatchInfoThunk({ clubId, matchId }))
  else showRefusal(reply)
  return Boolean(reply?.responseState)
}

export async function changeMaxOvers(overs: number) {
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_MAX_OVERS(overs))
  if (await changeMatch({ overs: String(overs) })) returnToScoring()
}

/** How a match that lasts for days can rest. */
export const breaks = ['Stumps', 'Lunch', 'Drinks', 'Tea', 'Delayed']

/** Tells the followers of the match why nobody plays, and leaves it until play goes on. */
export async function beginBreak(status: string) {
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_END_SCORING_SESSION)
  // Play may go on from another phone.
  await saveEverything()
  if (await changeMatch({ status })) backToHub()
}
