import type { AvailabilityCode, AvailabilityStatusData, PlayerStatus } from '#/api/fixtures'

/** How players have answered: not at all ("NR"), or that the captain has named them already ("SP"). */
export type GroupCode = AvailabilityCode | 'NR' | 'SP'

const groupCodes: string[] = ['A', 'NA', 'NS', 'SP'] satisfies GroupCode[]

/** The players by their answers, in the order in which these come first. */
export function groupPlayers(players: PlayerStatus[]) {
  const groups = new Map<GroupCode, PlayerStatus[]>()
  for (const player of players) {
    const code = groupCodes.includes(player.statusCode ?? '') ? (player.statusCode as GroupCode) : 'NR'
    groups.set(code, [...(groups.get(code) ?? []), player])
  }
  return [...groups]
}

/** Whom the captain wants to play, in the order in which he chose them. */
export interface Selection {
  players: number[]
  /** He is choosing: a player who can play joins. Before that, answers are only noted. */
  isOn: boolean
}

/** Where the captain begins: with the players whom he has named before. */
export function namedBefore({ fixturePlayerStatus = [] }: AvailabilityStatusData = {}): Selection {
  const players = fixturePlayerStatus.filter(({ playingXI }) => playingXI).map(({ playerId }) => playerId)
  return { players, isOn: players.length > 0 }
}

/** Once all places are taken, only those who have one can still be changed. */
export const canChange = ({ players }: Selection, playerId: number, places: number) =>
  players.length < places || players.includes(playerId)

/** The selection after a player's answer. Who is chosen and said to be available again leaves it. */
export function afterAnswer({ players, isOn }: Selection, playerId: number, code: AvailabilityCode): Selection {
  const others = players.filter((id) => id !== playerId)
  const joins = isOn && code === 'A' && others.length === players.length
  return { players: joins ? [...players, playerId] : others, isOn }
}
