import { showRefusal } from '#/core/rest/tellFailure'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import { ACTION_LOGS, addActionsBeforeBallSave, saveLiveMatchInfoThunk, type PlayerNames } from '#/scoring/engine'

import { reloadMatch } from '../../reloadMatch'
import type { TeamNumber } from '../matchCreationDetails'

/** Lets players of the club join the running match. Tells whether they have. */
export async function addClubPlayersToMatch(picked: Record<TeamNumber, PlayerNames>) {
  const { continueScoring, liveScoring } = getGlState()
  const { players1, players2 } = continueScoring.liveMatchDetails
  const { clubId, matchId = 0 } = liveScoring.selectedFixtureDetails
  const one = Object.keys({ ...players1, ...picked[1] })
  const two = Object.keys({ ...players2, ...picked[2] })
  if (one.length) addActionsBeforeBallSave(ACTION_LOGS.SAVE_ADD_CLUB_PLAYERS_TEAM1(one))
  if (two.length) addActionsBeforeBallSave(ACTION_LOGS.SAVE_ADD_CLUB_PLAYERS_TEAM2(two))

  const data = { matchID: matchId, ...(one.length && { players1: one }), ...(two.length && { players2: two }) }
  const reply = await glDispatch(saveLiveMatchInfoThunk({ clubId, matchId, data }))
  if (reply?.responseState) await reloadMatch({ clubId, matchId })
  else showRefusal(reply)
  triggerForceUpdateForCreateBall()
  return Boolean(reply?.responseState)
}
