import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  saveLiveMatchInfoThunk,
  tellRefusal,
  type MatchSession,
  type PlayerNames,
} from '#/scoring/engine'

import { reloadMatch } from '../../reloadMatch'
import type { TeamNumber } from '../matchCreationDetails'

/** Lets players of the club join the running match. Tells whether they have. */
export async function addClubPlayersToMatch(session: MatchSession, picked: Record<TeamNumber, PlayerNames>) {
  const { players1, players2 } = session.continueScoring.liveMatchDetails
  const one = Object.keys({ ...players1, ...picked[1] })
  const two = Object.keys({ ...players2, ...picked[2] })
  if (one.length) addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_ADD_CLUB_PLAYERS_TEAM1(one))
  if (two.length) addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_ADD_CLUB_PLAYERS_TEAM2(two))

  const sides = { ...(one.length && { players1: one }), ...(two.length && { players2: two }) }
  const reply = await session.dispatch(saveLiveMatchInfoThunk({ matchID: session.matchId, ...sides }))
  if (reply?.responseState) await reloadMatch(session)
  else tellRefusal(session, reply)
  triggerForceUpdateForCreateBall()
  return Boolean(reply?.responseState)
}
