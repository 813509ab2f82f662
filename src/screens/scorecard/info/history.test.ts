/*
 * Checks the order and counting of recent wins, and the figures of a watched bowler under two ways
 * of counting overs.
 */
import type { MatchInfo } from '#/api/matches'

import { headToHead, playersToWatch } from './history'

/**
 * Team one has the higher id, so the expected order below holds only if the sort really swaps the
 * sides.
 */
const info: MatchInfo = { teamOne: 22, teamTwo: 21, teamOneName: 'Harriers', teamTwoName: 'Otters' }

test('wins stand in the order of the team ids, whoever batted first', () => {
  const forms = { Harriers: ['W', 'L', 'O'], Otters: ['W', 'W'], Kestrels: ['W', 'O'] }
  expect(headToHead(info, forms)).toEqual({
    drawMatches: 1,
    teamsData: [
      { teamName: 'Otters', wins: 2 },
      { teamName: 'Harriers', wins: 1 },
    ],
  })
  expect(headToHead(info, {}).teamsData.map(({ wins }) => wins)).toEqual([0, 0])
})

/**
 * 18 balls are 3.0 overs of six, and 20 / 3 gives 6.7. In "100b" they are 3.3 sets of five, and 20
 * / 3.6 gives 5.6.
 */
const bowler = { playerID: 1, matches: 3, runs: 20, wickets: 2, balls: 18 }

test.each([
  [undefined, '3.0', '6.7'],
  ['100b', '3.3', '5.6'],
])('a bowler to watch in the overs of "%s"', (seriesType, overs, economy) => {
  const [watched] = playersToWatch({ teamTwoBowlingStats: [bowler] }, { ...info, seriesType })
  expect(watched).toMatchObject({ teamName: 'Otters', isBowler: true, isBatter: false })
  expect(watched!.stats.slice(1)).toEqual([
    { title: 'Wickets:', value: '20/2', inBracketValue: overs },
    { title: 'Econ:', value: economy },
  ])
})
