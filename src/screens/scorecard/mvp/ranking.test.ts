/*
 * Checks who gets which honour when players share the best figure.
 */
import type { MvpPlayer } from '#/scoring/engine'

import { honoursOf } from './ranking'

const player = (playerId: number, totalPoints: number, runsScored: number, wickets: number) =>
  ({ playerId, totalPoints, runsScored, wickets }) as MvpPlayer

// Players 1 and 3 share 30 runs, players 2 and 3 share 2 wickets, so the third is left with his
// points. In the second case figures of 0 still earn every honour.
test.each([
  [
    [player(1, 10, 30, 0), player(2, 10, 12, 2), player(3, 25, 30, 2)],
    ['Most Runs', 'Most Wickets', 'Most Points'],
  ],
  [[player(1, 0, 0, 0)], ['Most Points, Most Runs, Most Wickets']],
])('of equal players the first has the honour', (ranking, expected) => {
  expect(ranking.map(honoursOf(ranking))).toEqual(expected)
})
