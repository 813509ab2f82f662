import { showRefusal } from '#/core/rest/tellFailure'
import { getGlState, glDispatch } from '#/core/state/gl'
import { showError } from '#/core/state/showError'
import { t } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, CricketController, saveLiveMatchInfoThunk } from '#/scoring/engine'

import { reloadMatch } from '../../reloadMatch'
import type { TeamNumber } from '../../setup/matchCreationDetails'
import { inTheMiddle, teamOfMatch } from './picks'

interface Substitution {
  team: TeamNumber
  /** The ids of the two players. */
  comesIn: string
  leaves: string
}

/** Once in a match a team may replace one of its players. True when the service has taken it. */
export async function substitute({ team, comesIn, leaves }: Substitution) {
  if (inTheMiddle(getGlState()).some((id) => String(id) === leaves)) {
    showError(t('CURRENT_BATSMAN_RUNNER_BOWLER_CANNOT_BE_SUBSTITUTED'), t('ALERT'))
    return false
  }
  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  const { liveMatchDetails } = getGlState().continueScoring
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_IMPACT_PLAYERS(comesIn, leaves))
  const teamId = Number(team === 1 ? liveMatchDetails.teamOne : liveMatchDetails.teamTwo)
  const data = { impactPlayerIn: comesIn, impactPlayerOut: leaves, matchID: matchId, teamId }
  const reply = await glDispatch(saveLiveMatchInfoThunk({ clubId, matchId, data }))
  if (!reply?.responseState) {
    showRefusal(reply)
    return false
  }

  // Another match, which the scorer may have opened meanwhile, gets no word of it.
  if (!(await reloadMatch({ clubId, matchId }))) return true
  const { players, nonPlayingPlayers } = teamOfMatch(liveMatchDetails, team)
  await new CricketController().createBall({
    ballType: 'No Count Ball',
    ballRequestFrom: 'impactPlayerComment',
    comment: `${nonPlayingPlayers?.[comesIn] ?? ''}, comes in as impact player replacing ${players?.[leaves] ?? ''}`,
  })
  return true
}
