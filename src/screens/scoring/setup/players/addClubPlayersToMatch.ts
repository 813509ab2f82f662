/*
 * Merges the picked players into both sides of the running match, logs each side that isn't empty,
 * and sends the change through changeMatch, whose result is the answer.
 */
import { t } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession, type PlayerNames } from '#/scoring/engine'

import { changeMatch } from '../../changeMatch'
import type { TeamNumber } from '../matchCreationDetails'

/** Lets players of the club join the running match. Tells whether they have. */
export async function addClubPlayersToMatch(session: MatchSession, picked: Record<TeamNumber, PlayerNames>) {
  const { players1, players2 } = session.continueScoring.liveMatchDetails
  // Holds the whole side, those who play already included, with each id once and as a string.
  const one = Object.keys({ ...players1, ...picked[1] })
  const two = Object.keys({ ...players2, ...picked[2] })
  if (one.length) addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_ADD_CLUB_PLAYERS_TEAM1(one))
  if (two.length) addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_ADD_CLUB_PLAYERS_TEAM2(two))

  // An empty side is left out of the change: spreading the 0 of its length adds no key.
  return changeMatch(session, t('ADD_PLAYERS_FROM_CLUB'), {
    ...(one.length && { players1: one }),
    ...(two.length && { players2: two }),
  })
}
