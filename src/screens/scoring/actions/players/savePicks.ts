import { decodeEntities } from '#/core/decodeEntities'
import { t } from '#/i18n'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  type LiveMatchDetails,
  type MatchSession,
  type NewPlayer,
  type PlayerId,
  type PlayerNames,
} from '#/scoring/engine'
import { refusalInMatch } from '#/screens/shared/refusalInMatch'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { changeMatch } from '../../changeMatch'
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

/** The players whom a team had when a new one was sent. By them he is found if the reply got lost. */
const teamBefore = new WeakMap<NewPlayer, PlayerNames>()

/** Tells who plays in a team, new players by their names. */
function isPlaying({ newPlayers }: TeamPicks, players: PlayerNames = {}) {
  const hasCome = ({ firstName, lastName }: NewPlayer, before: PlayerNames) =>
    Object.entries(players).some(([id, name]) => !(id in before) && name.trim() === `${firstName} ${lastName}`.trim())
  return (id: PlayerId) => {
    const newcomer = newPlayers.find(({ newPlayerId }) => newPlayerId === id)
    return newcomer ? hasCome(newcomer, teamBefore.get(newcomer) ?? players) : id in players
  }
}

/** New players whom the service has yet to create. */
function toCreate(picks: TeamPicks, players: PlayerNames) {
  const isThere = isPlaying(picks, players)
  const missing = picks.newPlayers.filter(({ newPlayerId = 0 }) => !isThere(newPlayerId))
  for (const newcomer of missing) teamBefore.set(newcomer, players)
  return missing
}

/** The match with the players whom the scorer adds or takes out; nothing while it isn't known who plays. */
function changedMatch(session: MatchSession, mode: Mode, { 1: one, 2: two }: Picks) {
  const { players1, players2 } = session.continueScoring.liveMatchDetails
  if (!players1 || !players2) return undefined

  const sides = { players1: lineUp(mode, players1, one), players2: lineUp(mode, players2, two) }
  if (mode === 'Remove') return sides
  const [newPlayers1, newPlayers2] = [toCreate(one, players1), toCreate(two, players2)]
  return {
    ...(sides.players1.length && { players1: sides.players1 }),
    ...(sides.players2.length && { players2: sides.players2 }),
    ...(newPlayers1.length && { newPlayers1 }),
    ...(newPlayers2.length && { newPlayers2 }),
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
  const name = t(mode === 'Add' ? 'ADD_PLAYERS' : 'REMOVE_PLAYERS')
  const refuse = refusalInMatch(session, name)
  const wasSent = teamNumbers.some((team) => picks[team].newPlayers.some((newcomer) => teamBefore.has(newcomer)))
  const isKnown = !wasSent || (await session.loader.loadMatch())
  const change = isKnown && changedMatch(session, mode, picks)
  if (!change) {
    refuse()
    return false
  }
  for (const team of teamNumbers) {
    const ids = picks[team][mode]
    if (ids.length) addActionsBeforeBallSave(session, logs[mode][team](ids))
  }
  const isMade = (match: LiveMatchDetails) =>
    teamNumbers.every((team) => {
      const plays = isPlaying(picks[team], teamOfMatch(match, team).players)
      return picks[team][mode].every((id) => plays(id) === (mode === 'Add'))
    })
  if (!(await changeMatch(session, name, change, isMade))) return false

  const title = successText(session, mode, picks)
  if (title) ShowToast({ title })
  return true
}
