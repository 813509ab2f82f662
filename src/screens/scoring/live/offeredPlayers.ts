import type { MatchState } from '#/core/state/glTypes'
import { SELECT_BOWLER } from '#/core/strings'
import {
  getAvailableBattingTeamPlayers,
  getAvailableBowlingTeamPlayers,
  removePlayerFromTeam,
  type ContinueScoringState,
} from '#/scoring/engine'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import type { PlayerRole } from './playerRoles'

/** Who can take a free place. */
export function offeredPlayers({ continueScoring: match }: MatchState, role: PlayerRole) {
  const { seriesType, playersLatestJerseyNumbers: jerseyNumbers } = match.liveMatchDetails
  if (role !== SELECT_BOWLER) {
    return getAvailableBattingTeamPlayers({
      playersBattingOrder: match.playersBattingOrder ?? [],
      outPlayersList: match.outPlayersList,
      strikerId: match.striker.id,
      nonStrikerId: match.nonStriker.id,
      jerseyNumbers,
    })
  }
  const teamPlayers = match.bowlingTeamPlayers
  const retired = match.isBowlerRetired ? match.currentInningsBalls.findLast(({ bowler }) => bowler)?.bowler : undefined
  return getAvailableBowlingTeamPlayers({
    players: retired ? removePlayerFromTeam({ teamPlayers, removerId: retired }) : teamPlayers,
    // In "100b" a bowler may bowl two overs running.
    bowlerId: seriesType === '100b' ? undefined : match.bowler.id,
    jerseyNumbers,
  })
}

/**
 * Who bowled the over before the last one often bowls the next. To complete an over whose bowler has left, he is the one
 * who may not: nobody bowls in two overs running.
 */
function likelyBowler({ prevBowler, isBowlerRetired }: ContinueScoringState, players: SelectOption[]) {
  const isPrevious = ({ id }: SelectOption) => id === String(prevBowler.id)
  if (isBowlerRetired) return players.find((player) => !isPrevious(player)) ?? players[0]
  return players.some(isPrevious) ? { id: String(prevBowler.id), value: prevBowler.name } : players[0]
}

/** Who takes a free place, unless the scorer says otherwise. A batter who has retired may come back, but not at once. */
export function likelyPlayer({ continueScoring: match }: MatchState, role: PlayerRole, players: SelectOption[]) {
  if (role === SELECT_BOWLER) return likelyBowler(match, players)
  const retired = match.currentInningsBalls
    .filter(({ outMethod }) => outMethod === 'rt')
    .map(({ outPerson }) => outPerson)
  return players.find(({ id }) => !retired.includes(Number(id))) ?? players[0]
}
