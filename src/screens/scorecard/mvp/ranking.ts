import type { MvpPlayer } from '#/scoring/engine'

/** What the best of a match are named for. */
const honours = [
  ['totalPoints', 'Most Points'],
  ['runsScored', 'Most Runs'],
  ['wickets', 'Most Wickets'],
] as const

/** Names the honours of each player. Of equal players the first in the ranking has it. */
export function honoursOf(ranking: MvpPlayer[]) {
  const holders = honours.map(([figure, honour]) => {
    const best = ranking.reduce((leader, player) => ((player[figure] ?? 0) > (leader[figure] ?? 0) ? player : leader))
    return [best.playerId, honour] as const
  })
  return (player: MvpPlayer) =>
    holders
      .filter(([playerId]) => playerId === player.playerId)
      .map(([, honour]) => honour)
      .join(', ')
}
