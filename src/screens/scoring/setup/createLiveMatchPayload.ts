import type { PlayerId } from '#/scoring/engine'

import { oversOf, umpireOf, type MatchSetup } from './createMatchSlice'
import { teamOf, type TeamNumber, type Umpire, type UmpireNumber } from './matchCreationDetails'
import type { AddedPlayer } from './players/teamSheet'

type Id = number | string

/** What the service needs to open a fixture for scoring. New players come whole, apart from the plain ids. */
export type CreateLiveMatchPayload = Record<`team${TeamNumber}Id`, number | undefined> &
  Record<`isTeam${TeamNumber}${'Captain' | 'WicketKeeper'}New`, boolean> &
  Record<`team${TeamNumber}${'Captain' | 'WicketKeeper'}`, PlayerId> &
  Record<`team${TeamNumber}Players`, PlayerId[] | undefined> &
  Record<`team${TeamNumber}NewPlayers`, AddedPlayer[]> &
  Record<`umpire${UmpireNumber}${'Id' | 'TeamId'}` | `umpireTP${UmpireNumber}Id`, Id | null> & {
    overs: number
    playersBattingPosition: Record<PlayerId, number>
    playersLatestJerseyNumbers: Record<PlayerId, Id>
    actionsBeforeSave: []
  }

/** What is known of players, for the players of this match alone. */
const ofPlayers = <Value>(playerIds: PlayerId[], known: Record<string, Value> = {}): Record<PlayerId, Value> =>
  Object.fromEntries(Object.entries(known).filter(([id]) => playerIds.includes(Number(id))))

function teamFields({ matchDetails, teamSheets }: MatchSetup, team: TeamNumber) {
  const { id, finalEleven } = teamOf(matchDetails, team)
  const { playingEleven, newPlayers, captain, wicketKeeper } = teamSheets[team]
  const isNew = (playerId?: PlayerId) => newPlayers.some(({ newPlayerId }) => newPlayerId === playerId)
  const listed = playingEleven.filter((playerId) => !isNew(playerId))
  return {
    id,
    captain: captain?.id ?? 0,
    isCaptainNew: isNew(captain?.id),
    wicketKeeper: wicketKeeper?.id ?? 0,
    isWicketKeeperNew: isNew(wicketKeeper?.id),
    players: listed.length ? listed : finalEleven,
    newPlayers,
  }
}

/** A team that umpires names the player whom it sends, if he is known. */
const umpireFields = ({ person, team }: Umpire) =>
  team ? { id: null, teamId: team.id, playerId: person?.id || 0 } : { id: person?.id || 0, teamId: null, playerId: 0 }

export function createLiveMatchPayload(setup: MatchSetup): CreateLiveMatchPayload {
  const [one, two] = [teamFields(setup, 1), teamFields(setup, 2)]
  const [first, second] = [umpireFields(umpireOf(setup, 1)), umpireFields(umpireOf(setup, 2))]
  const players = [...setup.teamSheets[1].playingEleven, ...setup.teamSheets[2].playingEleven]
  return {
    team1Id: one.id,
    team2Id: two.id,
    isTeam1CaptainNew: one.isCaptainNew,
    isTeam2CaptainNew: two.isCaptainNew,
    isTeam1WicketKeeperNew: one.isWicketKeeperNew,
    isTeam2WicketKeeperNew: two.isWicketKeeperNew,
    team1Captain: one.captain,
    team2Captain: two.captain,
    team1WicketKeeper: one.wicketKeeper,
    team2WicketKeeper: two.wicketKeeper,
    team1Players: one.players,
    team2Players: two.players,
    overs: oversOf(setup),
    team1NewPlayers: one.newPlayers,
    team2NewPlayers: two.newPlayers,
    playersBattingPosition: ofPlayers(players, setup.playersBattingPositions),
    playersLatestJerseyNumbers: ofPlayers(players, setup.matchDetails?.playersLatestJerseyNumbers),
    actionsBeforeSave: [],
    umpire1Id: first.id,
    umpire1TeamId: first.teamId,
    umpireTP1Id: first.playerId,
    umpire2Id: second.id,
    umpire2TeamId: second.teamId,
    umpireTP2Id: second.playerId,
  }
}
