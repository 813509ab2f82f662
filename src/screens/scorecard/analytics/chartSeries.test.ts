/*
 * Checks how the answers about a match are turned into chart points, slices and label steps. The
 * cases lean on gaps in the data, such as a missing team, a null rate or no answer at all, which
 * must give empty lists or zeros rather than throw.
 */
import type { ChartDataSets } from '#/api/matchInsights'
import {
  labelInterval,
  overByOverSeries,
  runRateSeries,
  typesOfRunsSeries,
  wormSeries,
} from '#/screens/scorecard/analytics/chartSeries'

import { ballSlices, boundaryShares, extrasSlices, outTypesSeries } from './insights'

/**
 * Team two is left out on purpose of every part, so its series has to come out empty.
 */
const data: ChartDataSets = {
  typeOfRuns: { team1: { singles: 3, extras: 2 } },
  team1RRChartData: [4, null, 6],
  overAndWorm: {
    team1: [
      { over: 1, runs: 4, totalRuns: 4, wickets: 0 },
      { over: 2, runs: 11, totalRuns: 15, wickets: 2 },
    ],
  },
}

test('the figures of a match become the points of its charts', () => {
  expect(wormSeries(data)).toEqual([
    [
      { x: 0, y: 0 },
      { x: 1, y: 4 },
      { x: 2, y: 15 },
    ],
    [],
  ])
  // The added starting point has no `extra`, and an over without wickets has an empty one.
  expect(overByOverSeries(data)[0].map(({ y, extra }) => [y, extra])).toEqual([[0], [4, ''], [11, '2w']])
  // The null is dropped before the overs are numbered, so the rate 6 stands at 2 and not at 3.
  expect(runRateSeries(data)[0].map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [1, 4],
    [2, 6],
  ])
  // Extras come first and singles last; the kinds that weren't counted are 0.
  expect(typesOfRunsSeries(data)[0].map(({ y }) => y)).toEqual([2, 0, 0, 0, 0, 0, 3])
  expect(typesOfRunsSeries(data)[1]).toEqual([])
  expect(wormSeries(undefined)).toEqual([[], []])
})

// Up to 20 overs each one is named; beyond that it is a tenth of them rounded down, so 45 gives 4.
test.each([
  [20, 1],
  [21, 2],
  [45, 4],
])('of %d overs every %d. is named', (count, interval) =>
  expect(labelInterval({ overAndWorm: { team2: Array.from({ length: count }, () => ({})) } })).toBe(interval),
)

// The values stand in the order byes, leg byes, wides, no balls; for both teams the byes are 1 + 3
// = 4.
test.each([
  ['both', [4, 0, 2, 0]],
  ['1', [1, 0, 2, 0]],
  ['2', [3, 0, 0, 0]],
])('the extras of team "%s"', (id, values) =>
  expect(extrasSlices({ team1: { byes: 1, wides: 2 }, team2: { byes: 3 } }, id).map(({ value }) => value)).toEqual(
    values,
  ),
)

test('the boundaries of both sides are added up ball by ball', () => {
  // Ball 1 is 10 + 5 = 15, and ball 2 is 20 alone as the second list is shorter.
  const texts = (insight?: Record<string, number[]>) => ballSlices(boundaryShares(insight)).map(({ text }) => text)
  expect(texts({ a: [10, 20], b: [5] })).toEqual(['Ball 1 (15.00%)', 'Ball 2 (20.00%)'])
  expect(texts({ a: [0] })).toEqual(['Ball 1 (0.00%)'])
  expect(texts(undefined)).toEqual([])
})

test('a way to get out that the app doesn’t know has a bar without a name', () =>
  expect(outTypesSeries({ b: [1, 2], xyz: [3] })).toEqual([
    [
      { x: 'Bowled', y: 1 },
      { x: '', y: 3 },
    ],
    [
      { x: 'Bowled', y: 2 },
      { x: '', y: 0 },
    ],
  ]))
