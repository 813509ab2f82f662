import type { GlState } from '#/core/state/glTypes'
import { SELECT_BOWLER } from '#/core/strings'
import { getAvailableBattingTeamPlayers, getAvailableBowlingTeamPlayers, removePlayerFromTeam } from '#/scoring/engine'

import type { PlayerRole } from './playerRoles'

/** Who can take a free place. */
export function offeredPlayers({ continueScoring: match }: GlState, role: PlayerRole) {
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
