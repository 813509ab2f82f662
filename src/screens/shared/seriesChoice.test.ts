/*
 * Checks how a league's filter settles on a series: which one a table shows, what choosing a year
 * selects, and what is left of a choice whose series has gone. The cases share one list in the
 * order of `newestFirst`, which the tested functions rely on, since they take the first entry of a
 * year as its newest.
 */
import type { SeriesListItem } from '#/api/series'

import { chooseYear, newestFirst, shownSeries, validChoice, type LeagueFilter } from './seriesChoice'

/**
 * Sorted, the ids run 74, 70, 60. The year 2026 stands there both as a number and as a string, so
 * comparing years strictly would miss series.
 */
const series = newestFirst([
  { seriesID: 70, seriesName: 'Spring Cup', year: 2026 },
  { seriesID: 74, seriesName: 'Sunday Cup', year: '2026' },
  { seriesID: 60, seriesName: 'Old League', year: 2025 },
] as SeriesListItem[])

test.each<[string, LeagueFilter, string | undefined, number | undefined]>([
  ['the chosen series', { seriesId: '60' }, 'Spring Cup', 60],
  ['the current series while none is chosen', {}, 'Spring Cup', 70],
  ['the newest series without a current one', {}, undefined, 74],
  ['the newest series of a year that is not the current one', { year: 2025 }, 'Spring Cup', 60],
  ['nothing for a year without series', { year: 2020 }, undefined, undefined],
])('a table shows %s', (_, filter, currentSeries, expected) => {
  expect(shownSeries(series, filter, currentSeries)?.seriesID).toBe(expected)
})

test('another year begins with its newest series and all teams', () => {
  expect(chooseYear(series, '2026')).toEqual({ year: '2026', seriesId: 74 })
})

test.each<[string, LeagueFilter, LeagueFilter]>([
  ['a series that is there', { seriesId: '60', teamId: 4 }, { seriesId: '60', teamId: 4 }],
  ['a team of any series', { teamId: 4 }, { teamId: 4 }],
  ['a deleted series', { seriesId: 65, teamId: 4 }, {}],
  ['a deleted series of a year that has others', { year: 2026, seriesId: 65 }, { year: 2026, seriesId: 74 }],
  ['the only series of a year, deleted', { year: 2024, seriesId: 65 }, {}],
])('the choice of %s', (_, chosen, valid) => expect(validChoice(series, chosen)).toEqual(valid))
