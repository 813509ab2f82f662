/*
 * Logs the substitution, sends it through `changeMatch`, and only when that succeeds adds a 'No
 * Count Ball' whose comment announces it. The order matters, because a refused change must not
 * reach the followers.
 */
import { t } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'

import { changeMatch } from '../../changeMatch'
import type { TeamNumber } from '../../setup/matchCreationDetails'
import { teamOfMatch } from './picks'

interface Substitution {
  team: TeamNumber
  /** The ids of the two players. */
  comesIn: string
  leaves: string
}

/** Once in a match a team may replace one of its players. True when the service has taken it. */
export async function substitute(session: MatchSession, { team, comesIn, leaves }: Substitution) {
  // Taken before the change, while the player coming in is still listed outside the eleven and the
  // one leaving inside it. The comment looks up both names there.
  const { liveMatchDetails } = session.continueScoring
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_IMPACT_PLAYERS(comesIn, leaves))
  const teamId = Number(team === 1 ? liveMatchDetails.teamOne : liveMatchDetails.teamTwo)
  const isMade = await changeMatch(
    session,
    t('ADD_IMPACT_PLAYER'),
    { impactPlayerIn: comesIn, impactPlayerOut: leaves, teamId },
    (match) => String(match[`impactPlayerTeam${team}Out`]) === leaves,
  )
  if (!isMade) return false

  const { players, nonPlayingPlayers } = teamOfMatch(liveMatchDetails, team)
  await session.engine.createBall({
    ballType: 'No Count Ball',
    ballRequestFrom: 'impactPlayerComment',
    comment: `${nonPlayingPlayers?.[comesIn] ?? ''}, comes in as impact player replacing ${players?.[leaves] ?? ''}`,
  })
  return true
}
