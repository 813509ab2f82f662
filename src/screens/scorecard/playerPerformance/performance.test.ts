/*
 * Checks the sums and the order of the figures behind a player's charts.
 */
import { progression, runsBars } from './performance'

/**
 * Leaves out the bars' colours, so these tests don't depend on them.
 */
const values = (points: { x: number | string; y: number }[]) => points.map(({ x, y }) => [x, y])

test('runs add up ball by ball, also those off a bowler', () => {
  // The third ball is null for the batter and an empty record for the bowler: both add 0, so the
  // total stays at 4.
  const course = [
    [1, 0],
    [2, 4],
    [3, 4],
    [4, 11],
  ]
  expect(values(progression([0, 4, null, 7]))).toEqual(course)
  expect(values(progression([{ values1: 0 }, { values1: 4 }, {}, { values1: 7 }]))).toEqual(course)
})

test('a batter’s runs stand by what each ball brought', () => {
  const { times, totals } = runsBars({ 10: 1, 0: 5, 1: 3, 4: 2 })
  expect(values(times)).toEqual([
    ['0', 5],
    ['1', 3],
    ['4', 2],
    ['10', 1],
  ])
  expect(values(totals)).toEqual([
    ['1', 3],
    ['4', 8],
    ['10', 10],
  ])
})
