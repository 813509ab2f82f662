/*
 * Checks which actions each kind of series offers and where editing a division leads. The kind
 * comes from `kindOfSeries`, so both functions are tested together, and navigation is mocked so
 * that its parameters can be read.
 */
import type { SeriesListItem } from '#/api/series'
import { openScreen } from '#/navigation/navigate'

import { kindOfSeries, seriesActions } from './seriesActions'

jest.mock('#/navigation/navigate', () => ({ openScreen: jest.fn() }))

/**
 * 12 is advanced because 40 names it as parent; 41 is standard because its parent is 0. 12 has
 * `canDelete` 1, yet no delete action is expected for it.
 */
const list = [
  { seriesID: 12, seriesName: 'Premier', canUpdate: 1, canDelete: 1 },
  { seriesID: 40, seriesName: 'Gold', parentSeriesId: 12, canUpdate: 1, canDelete: 1 },
  { seriesID: 41, seriesName: 'Spring Cup', parentSeriesId: 0, canUpdate: 1, canDelete: 0 },
] as SeriesListItem[]
const [advanced, division, standard] = list as [SeriesListItem, SeriesListItem, SeriesListItem]

const actionsOf = (series: SeriesListItem, isGuest = false) =>
  seriesActions(series, { clubId: 5, kind: kindOfSeries(series, list), isGuest, onDelete: () => {} })

test.each([
  ['an advanced series', advanced, false, ['View Adavanced Series', 'Update Adavanced Series', 'Add Division']],
  ['a division', division, false, ['View Division', 'Edit Division', 'Delete Division']],
  ['a series that may not be deleted', standard, false, ['View Series', 'Edit Series']],
  ['a division, for a guest', division, true, ['View Division']],
])('%s', (_, series, isGuest, titles) => {
  expect(actionsOf(series, isGuest).map(({ title }) => title)).toEqual(titles)
})

test('a division is changed as a part of its series', () => {
  // Index 1 is the edit action, right after the view action.
  actionsOf(division)[1]!.action()
  expect(openScreen).toHaveBeenCalledWith(
    'ManageSeriesScreen',
    expect.objectContaining({ type: 'division', seriesId: '12', divisionId: '40' }),
  )
})
