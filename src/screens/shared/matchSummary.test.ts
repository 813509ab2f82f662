/*
 * Checks the scores on match cards from both sources, list items and match centre headers. Each
 * case builds a summary first and reads its texts through scoresOf, so the conversion of balls and
 * overs is tested along with the wording.
 */
import type { MatchListItem } from '#/api/matches'

import { scoresOf, summaryOfHeaders, summaryOfListItem } from './matchSummary'

/**
 * 105 balls are 17 overs of six and 3 balls, hence 17.3.
 */
const twenty20 = { seriesType: 'Twenty20', overs: 20, t1total: 145, t1wickets: 6, t1balls: 105 }
const hundred = { seriesType: '100b', overs: 20, t1total: 98, t1wickets: 3, t1balls: 63 }
/**
 * The 700 must never show: a Test reads the totals of its single innings.
 */
const test1 = { seriesType: 'Test', t1total: 700, t1_1total: 301, t1_1wickets: 10, t1_1balls: 480 }

test.each<[string, Partial<MatchListItem>, string]>([
  ['one innings', twenty20, '145/6 (17.3/20 OV)'],
  ['no overs of the match', { ...twenty20, overs: undefined }, '145/6 (17.3 OV)'],
  ['not a wicket yet', { ...twenty20, t1wickets: undefined }, '145/0 (17.3/20 OV)'],
  ['yet to bat', { seriesType: 'Twenty20', overs: 20 }, ''],
  ['balls in place of overs', hundred, '98/3 (63/100b)'],
  ['one innings of two', { ...test1, t1_2total: 0 }, '301/10'],
  ['both innings', { ...test1, t1_2total: 87, t1_2wickets: 2 }, '301/10 & 87/2'],
])('a side’s score: %s', (_, item, text) => {
  const scores = scoresOf(summaryOfListItem({ clubId: 1, ...item }), 0)
  expect(scores.map(({ score, overs }) => [score, overs].filter(Boolean).join(' ')).join(' & ')).toBe(text)
})

// 63 balls are 12 overs of five and 3 balls; on a card of results they aren't shown as balls.
test('a result gives overs of five balls for "100b"', () =>
  expect(scoresOf(summaryOfListItem({ clubId: 1, ...hundred }), 0, true)[0]?.overs).toBe('(12.3/20 OV)'))

// The revised limit is in balls: 90 make 15.0 overs of six, while "100b" keeps its 75 and turns
// 8.2 overs into 8 × 5 + 2 = 42 balls.
test.each([
  ['Twenty20', '8.2', 90, '(8.2/15.0 OV)'],
  ['100b', '8.2', 75, '(42/75b)'],
])('a shortened chase: %s', (seriesType, overs, t2RevisedOvers, text) => {
  const match = summaryOfHeaders({ matchOvers: 20, innings2Total: { runs: 60, overs }, t2RevisedOvers }, { seriesType })
  // Row 1 is the chasing side, the only one whose limit is revised.
  expect(scoresOf(match, 1)[0]?.overs).toBe(text)
})

test.each([
  [0, '1/0 & 3/0', '2/0 & 4/0'],
  [1, '1/0 & 4/0', '2/0 & 3/0'],
])('the innings of a Test belong to their sides: follow-on %s', (isFollowOn, one, two) => {
  // The runs are the number of the innings, so a text such as "1/0 & 4/0" tells which innings a
  // side was given.
  const total = (runs: number) => ({ runs, overs: '9.0' })
  const match = summaryOfHeaders(
    { isFollowOn, innings1Total: total(1), innings2Total: total(2), innings3Total: total(3), innings4Total: total(4) },
    { seriesType: 'Test' },
  )
  const rows = ([0, 1] as const).map((row) => scoresOf(match, row).map(({ score }) => score))
  expect(rows.map((scores) => scores.join(' & '))).toEqual([one, two])
})
