import { decodeEntities } from '#/core/decodeEntities'
import { showRefusal } from '#/core/rest/tellFailure'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import { getState } from '#/core/state/storeRef'
import { ACTION_LOGS, addActionsBeforeBallSave, saveLiveMatchInfoThunk, type PlayerNames } from '#/scoring/engine'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { reloadMatch } from '../../reloadMatch'
import { teamNumbers, type TeamNumber } from '../../setup/matchCreationDetails'
import { picksOf, teamOfMatch, type Mode, type Picks } from './picks'

const logs = {
  Add: { 1: ACTION_LOGS.TEAM1_ADD_PLAYERS, 2: ACTION_LOGS.TEAM2_ADD_PLAYERS },
  Remove: { 1: ACTION_LOGS.TEAM1_REMOVE_PLAYERS, 2: ACTION_LOGS.TEAM2_REMOVE_PLAYERS },
}

const picksOfTeam = (team: TeamNumber) => picksOf(getState().addRemovePlayers, team)

/** Who plays from now on, as the service takes it. New players are sent apart from these. */
function lineUp(mode: Mode, players: PlayerNames, { Add, Remove, newPlayers }: Picks) {
  const playing = Object.keys(players)
  if (mode === 'Remove') return playing.filter((id) => !Remove.includes(Number(id)))
  const known = Add.filter((id) => !newPlayers.some(({ newPlayerId }) => newPlayerId === id))
  return [...new Set([...playing, ...known.map(String)])]
}

/** The match with the players whom the scorer adds or takes out; nothing while it isn't known who plays. */
function changedMatch(mode: Mode) {
  const { players1, players2 } = getGlState().continueScoring.liveMatchDetails
  if (!players1 || !players2) return undefined

  const [one, two] = [picksOfTeam(1), picksOfTeam(2)]
  const sides = { players1: lineUp(mode, players1, one), players2: lineUp(mode, players2, two) }
  if (mode === 'Remove') return sides
  return {
    ...(sides.players1.length && { players1: sides.players1 }),
    ...(sides.players2.length && { players2: sides.players2 }),
    ...(one.newPlayers.length && { newPlayers1: one.newPlayers }),
    ...(two.newPlayers.length && { newPlayers2: two.newPlayers }),
  }
}

/** Such as "2 players added successfully in Lions." */
function successText(mode: Mode) {
  const { liveMatchDetails } = getGlState().continueScoring
  const changed = teamNumbers.filter((team) => picksOfTeam(team)[mode].length)
  const done = mode === 'Add' ? 'added' : 'removed'
  const text = (team: TeamNumber) =>
    `${picksOfTeam(team)[mode].length} players ${done} successfully in ${decodeEntities(teamOfMatch(liveMatchDetails, team).name)}`
  return changed.map(text).join(' and ') + (changed.includes(1) ? '.' : '')
}

/** Lets the picked players of both teams join the match, or leave it. Tells whether they have. */
export async function savePicks(mode: Mode) {
  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  const change = changedMatch(mode)
  if (!change) {
    showRefusal()
    return false
  }
  for (const team of teamNumbers) {
    const ids = picksOfTeam(team)[mode]
    if (ids.length) addActionsBeforeBallSave(logs[mode][team](ids))
  }
  const reply = await glDispatch(saveLiveMatchInfoThunk({ clubId, matchId, data: { matchID: matchId, ...change } }))
  await reloadMatch({ clubId, matchId })
  triggerForceUpdateForCreateBall()
  if (!reply?.responseState) {
    showRefusal(reply)
    return false
  }
  const title = successText(mode)
  if (title) ShowToast({ title })
  return true
}
