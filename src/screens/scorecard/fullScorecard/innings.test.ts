/*
 * Checks how raw innings become what the scorecard shows: which are listed and open, who is yet to
 * bat, and the texts for extras and wickets.
 */
import type { ScoreCardData } from '#/api/scorecards'

import {
  formatExtrasData,
  formatScoreData,
  getAccordionDefaultValue,
  getYetToBatPlayers,
  listedInnings,
} from './innings'

/**
 * The position gives the name, so the second value becomes innings2. A null stays null, as for an
 * innings that the service names but has no data for.
 */
const card = (...overs: (string | null)[]) =>
  Object.fromEntries(overs.map((text, index) => [`innings${index + 1}`, text && { overs: text }])) as ScoreCardData

test.each<[string, ScoreCardData, isComplete: boolean, listed: number, open: string[]]>([
  ['the chase of a live match', card('20.0', '3.2', null, null), false, 2, ['innings2']],
  ['a chase that has yet to begin', card('20.0', '0.0'), false, 1, ['innings1']],
  ['nothing bowled', card('0.0', null), false, 0, []],
  ['a match that is over', card('20.0', '19.3'), true, 2, ['innings1', 'innings2']],
])('%s', (_, data, isComplete, count, open) => {
  // The added result has overs like an innings but not the name of one, so it must not be counted.
  const listed = listedInnings({ ...data, result: { overs: '1.0' } } as ScoreCardData)
  expect(listed).toHaveLength(count)
  const isOpen = getAccordionDefaultValue(listed, isComplete)
  // For a match that is over the helper returns all four names, so only those of listed innings
  // are compared.
  expect(listed.map(({ name }) => name).filter((name) => isOpen.includes(name))).toEqual(open)
})

// Without a first name the joined text is " Brook", and trimming takes the space away.
test('who is yet to bat, with half a name too', () => {
  const batting = [
    { playerID: 1, firstName: 'Ann', lastName: 'Archer', outStringNoLink: 'not out' },
    { playerID: 2, lastName: 'Brook', outStringNoLink: 'DNB' },
  ]
  expect(getYetToBatPlayers(batting)).toEqual([{ name: 'Brook', playerId: 2 }])
})

test('extras are summed up, and only those that there were are named', () => {
  expect(formatExtrasData({ b: 0, w: 2, nb: 5 })).toEqual({ total: 7, extras: 'w (2) nb (5)' })
  expect(formatExtrasData()).toEqual({ total: 0, extras: '' })
})

// The brackets must end the text: with "late" behind them nothing is read at all, not even the
// score.
test.each([
  ['120/5 (18.4)', ['120/5', '18.4']],
  ['120/5', undefined],
  ['120/5 (18.4) late', undefined],
  [undefined, undefined],
])('the wicket at %s', (total, expected) => {
  expect(formatScoreData(total)).toEqual(expected)
})
