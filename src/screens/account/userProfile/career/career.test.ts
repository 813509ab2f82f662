/*
 * Checks how career figures are filtered, added up and totalled, using two small made-up careers.
 * The cases cover the options on offer, the repair of filters that don't fit, the sums over
 * several rows, and input with nothing in it.
 */
import type { CareerStats } from '#/api/statistics'

import { figuresOf } from './careerFigures'
import { choicesOf, fitFilter } from './careerFilter'
import { careerTotals } from './careerTotals'

/**
 * The years come as numbers, as text and as null, and 2023 comes twice, to test matching by text
 * and adding up. The row without a year has 1000 runs, which would stand out in any sum that
 * wrongly took it in.
 */
const batting: CareerStats = {
  Twenty20: {
    overAllStats: [{ matches: 9, average: '33.10', seriesType: 'Twenty20' }],
    yearWiseStats: [
      { matchYear: 2023, innings: 3, notOuts: 1, runsScored: 50, ballsFaced: 60, average: '25.00', highestScore: 40 },
      { matchYear: '2024', innings: 1, notOuts: 0, runsScored: 7, ballsFaced: 0, average: '7.00', highestScore: 7 },
      { matchYear: 2023, innings: 2, notOuts: 0, runsScored: 149, ballsFaced: 100, average: 0, highestScore: '38*' },
      { matchYear: null, runsScored: 1000 },
    ],
    inningsWiseStats: [{ innings_nummber: 2 }, { innings_nummber: 1 }],
  },
  Test: { yearWiseStats: [{ matchYear: 2020, innings: 1 }] },
  Ten10: {},
}
/**
 * Overs have five balls in this series type: 50 balls are 10.0 overs.
 */
const bowling: CareerStats = {
  '100b': {
    battingStylesStats: [
      { battingStyle: 'Left', runsConceded: 31, ballsBowled: 50, wickets: 1, overs: '10.0', economy: '3.10' },
      { battingStyle: 'Left', runsConceded: 0, ballsBowled: 13, wickets: 2, overs: '2.3', economy: '0.00' },
    ],
  },
}

test('choices are those that the figures have', () => {
  const values = (grouping: 'year' | 'innings' | 'style') =>
    choicesOf('batting', batting, { seriesType: 'Twenty20', grouping }).map(({ value }) => value)
  // The two rows of 2023 make one option, and the row without a year makes none.
  expect(values('year')).toEqual(['2024', '2023'])
  expect(values('innings')).toEqual(['Innings 1', 'Innings 2'])
  expect(values('style')).toEqual([])
})

test.each([
  ['starts with the first type of series', { grouping: 'none' }, { seriesType: 'Twenty20' }],
  ['begins with the newest year', { grouping: 'year' }, { seriesType: 'Twenty20', choice: '2024' }],
  ['keeps a year that is there', { grouping: 'year', choice: '2023' }, { choice: '2023' }],
  ['changes a year that is not', { seriesType: 'Test', grouping: 'year', choice: '2023' }, { choice: '2020' }],
  ['has no year without figures', { seriesType: 'Ten10', grouping: 'year', choice: '2023' }, { choice: undefined }],
] as const)('a filter %s', (_, filter, fitted) => {
  // Only the fields named in a case are compared, so the grouping isn't checked here.
  expect(fitFilter('batting', batting, filter)).toMatchObject(fitted)
})

test('one row stands as it was sent, several are one career', () => {
  const ofYear = (choice: string) => figuresOf('batting', batting, { seriesType: 'Twenty20', grouping: 'year', choice })
  expect(ofYear('2024')).toMatchObject({ average: '7.00', runsScored: 7 })
  // 199 runs in 4 dismissals, off 160 balls
  expect(ofYear('2023')).toMatchObject({ average: '49.75', strikeRate: '124.38', highestScore: 40, runsScored: 199 })
  // 50 and 13 balls make 63, which is 12 overs and 3 balls. The average is 31 / 3, and the economy
  // 31 * 5 / 63.
  expect(figuresOf('bowling', bowling, { seriesType: '100b', grouping: 'style', choice: 'Left' })).toMatchObject({
    overs: '12.3',
    wickets: 3,
    average: '10.33',
    economy: '2.46',
    battingStyle: 'Left',
  })
})

test('there may be nothing to show', () => {
  expect(figuresOf('batting', undefined, fitFilter('batting', undefined, { grouping: 'none' }))).toBeUndefined()
  // Grouped by year, a series type without rows has no figures, whereas ungrouped it would give an
  // empty object.
  expect(figuresOf('batting', batting, { seriesType: 'Ten10', grouping: 'year' })).toBeUndefined()
  // An empty summary counts as known and gives zeros; only a missing one gives dashes.
  expect(careerTotals({})).toEqual({ batting: { matches: 0, runs: 0 }, bowling: { matches: 0, wickets: 0 } })
  expect(careerTotals(undefined).batting).toEqual({ matches: '-', runs: '-' })
})
