/*
 * Checks which rows an innings gives for a category and an order, where a missing batter's name
 * comes from, and which balls a set of "100b" covers. The helper builds overs as the feed brings
 * them, with the latest ball first.
 */
import type { BallByBallEntry, BallByBallOver } from '#/api/scorecards'

import { ballRange, commentaryRows } from './commentaryRows'

/**
 * Ball numbers fall along the list: "4", "1", "." get 3, 2 and 1. The entry "1" has no striker,
 * for the test of borrowed names.
 */
const over = (overNum: number, ...latestFirst: string[]): BallByBallOver => ({
  overNum,
  balls: latestFirst.map((runsDisplay, index): BallByBallEntry => ({
    over: overNum,
    ball: latestFirst.length - index,
    runsDisplay,
    ballType: runsDisplay === 'comment' ? 'Auto Comment Ball' : 'Good Ball',
    strikerName: runsDisplay === '1' ? '' : `${overNum} ${runsDisplay}`,
  })),
})
const innings = { oversMap: { 0: over(0, '4', '1', '.'), 1: over(1, '6', 'W') } }

test.each([
  ['All', true, ['card 1', '6', 'W', 'card 0', '4', '1', '.']],
  ['All', false, ['card 0', '.', '1', '4', 'card 1', 'W', '6']],
  ['Wickets', true, ['W']],
  ['Boundaries', false, ['4', '6']],
])('the commentary of %s, newest first: %s', (category, isNewestFirst, listed) => {
  const rows = commentaryRows(innings, { category, isNewestFirst })
  expect(rows.map(({ over, entry }) => entry?.runsDisplay ?? `card ${over.overNum}`)).toEqual(listed)
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length)
})

test('a ball without a batter takes the one of the row below it', () => {
  const rows = commentaryRows(innings, { category: 'All', isNewestFirst: true })
  expect(rows.find(({ entry }) => entry?.runsDisplay === '1')?.batsmanName).toBe('0 .')
})

// Over 3 starts at 3 * 5 + 1 = 16. In the second case the comment holds number 3 but isn't
// counted, so the range ends at 17.
test.each([
  ['a whole set', over(3, '1', '.', '.', '2', '1'), '16 - 20'],
  ['a set that ends with a comment', { ...over(3), balls: over(3, 'comment', '.', '2').balls }, '16 - 17'],
  ['its first ball', over(0, '4'), '1'],
])('the numbers of %s', (_, set, range) => expect(ballRange(set)).toBe(range))
