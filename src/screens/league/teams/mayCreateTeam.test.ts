/*
 * Checks who may add a team and to what, with one small league: a series on its own, a series with
 * a division, and that division. Each row varies the rights or the chosen series against the same
 * list.
 */
import type { SeriesListItem } from '#/api/series'
import type { TeamsList } from '#/api/teams'

import { mayCreateTeam } from './mayCreateTeam'

const cup = { seriesID: 70, seriesName: 'Spring Cup' }
const premier = { seriesID: 61, seriesName: 'Premier League' }
/**
 * Its `parentSeriesId` of 61 is what makes `premier` a series with divisions, and so one that is
 * refused.
 */
const division = { seriesID: 62, seriesName: 'Division A', parentSeriesId: 61 }
const seriesList: SeriesListItem[] = [cup, division, premier]
const empty: TeamsList = { canCreate: 1, teamsList: [{ teams: [] }] }

test.each<[string, boolean, TeamsList | undefined, SeriesListItem | undefined]>([
  ['a series, also one without teams', true, empty, cup],
  ['a division', true, empty, division],
  ['a series that has divisions', false, empty, premier],
  ['no series', false, empty, undefined],
  ['a series before its teams are known', false, undefined, cup],
  ['a series for those who may not', false, { ...empty, canCreate: 0 }, cup],
])('teams join %s: %s', (_, expected, teams, series) => {
  expect(mayCreateTeam(teams, seriesList, series?.seriesID)).toBe(expected)
})
