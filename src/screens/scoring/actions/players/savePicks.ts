import { decodeEntities } from '#/core/decodeEntities'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  saveLiveMatchInfoThunk,
  tellRefusal,
  type MatchSession,
  type PlayerNames,
} from '#/scoring/engine'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { reloadMatch } from '../../reloadMatch'
import { teamNumbers, type TeamNumber } from '../../setup/matchCreationDetails'
import { teamOfMatch, type Mode, type Picks, type TeamPicks } from './picks'

const logs = {
  Add: { 1: ACTION_LOGS.TEAM1_ADD_PLAYERS, 2: ACTION_LOGS.TEAM2_ADD_PLAYERS },
  Remove: { 1: ACTION_LOGS.TEAM1_REMOVE_PLAYERS, 2: ACTION_LOGS.TEAM2_REMOVE_PLAYERS },
}

/** Who plays from now on, as the service takes it. New players are sent apart from these. */
function lineUp(mode: Mode, players: PlayerNames, { Add, Remove, newPlayers }: TeamPicks) {
  const playing = Object.keys(players)
  if (mode === 'Remove') return playing.filter((id) => !Remove.includes(Number(id)))
  const known = Add.filter((id) => !newPlayers.some(({ newPlayerId }) => newPlayerId === id))
  return [...new Set([...playing, ...known.map(String)])]
}

/** The match with the players whom the scorer adds or takes out; nothing while it isn't known who plays. */
function changedMatch(session: MatchSession, mode: Mode, { 1: one, 2: two }: Picks) {
  const { players1, players2 } = session.continueScoring.liveMatchDetails
  if (!players1 || !players2) return undefined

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
function successText(session: MatchSession, mode: Mode, picks: Picks) {
  const { liveMatchDetails } = session.continueScoring
  const changed = teamNumbers.filter((team) => picks[team][mode].length)
  const done = mode === 'Add' ? 'added' : 'removed'
  const text = (team: TeamNumber) =>
    `${picks[team][mode].length} players ${done} successfully in ${decodeEntities(teamOfMatch(liveMatchDetails, team).name)}`
  return changed.map(text).join(' and ') + (changed.includes(1) ? '.' : '')
}

/** Lets the picked players of both teams join the match, or leave it. Tells whether they have. */
export async function savePicks(session: MatchSession, mode: Mode, picks: Picks) {
  const change = changedMatch(session, mode, picks)
  if (!change) {
    tellRefusal(session)
    return false
  }
  for (const team of teamNumbers) {
    const ids = picks[team][mode]
    if (ids.length) addActionsBeforeBallSave(session, logs[mode][team](ids))
  }
  const reply = await session.dispatch(saveLiveMatchInfoThunk({ matchID: session.matchId, ...change }))
  await reloadMatch(session)
  triggerForceUpdateForCreateBall()
  if (!reply?.responseState) {
    tellRefusal(session, reply)
    return false
  }
  const title = successText(session, mode, picks)
  if (title) ShowToast({ title })
  return true
}
