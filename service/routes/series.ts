import type { SeriesSettingsPayload } from '#/screens/shared/seriesThunks'

import { newSeries, type Series } from '../data/leagues'
import { resource } from '../resource'
import { Refusal, type Routes } from '../routing'
import { saveSettings, settingsOf } from '../seriesSettings'
import { nextId, store } from '../store'

function seriesOf(id?: number) {
  const series = store.seriesList.find(({ seriesID }) => seriesID === id)
  if (!series) throw new Refusal('There is no such series.')
  return series
}

const divisionsOf = (id?: number) => store.seriesList.filter(({ parentSeriesId }) => parentSeriesId === id)

/** Adds a series to a league, or a division to a series. */
function addSeries(clubId: number, payload: SeriesSettingsPayload, parent: Partial<Series> = {}) {
  const { name = '', format } = payload
  const series = newSeries(nextId(store.seriesList.map(({ seriesID }) => seriesID)), clubId, name, format, parent)
  store.seriesList.push(series)
  saveSettings(series, payload)
}

function deleteSeries(id?: number) {
  const series = seriesOf(id)
  if (divisionsOf(id).length || store.teams.some(({ seriesId }) => seriesId === id)) {
    throw new Refusal(`${series.seriesName} has teams and can't be deleted.`)
  }
  store.seriesList.splice(store.seriesList.indexOf(series), 1)
}

/** Series and divisions as administrators create and change them. */
export const seriesRoutes: Routes = {
  'GET /core/league/:league/tags': resource(({ leagueId }) => {
    const ofLeague = store.seriesList.filter(({ clubId }) => clubId === leagueId)
    const used = ofLeague.flatMap((series) => settingsOf(series).tags)
    return [...new Set(['Weekend', 'Juniors', ...used])].map((tagName) => ({ tagName }))
  }),
  'GET /core/league/:league/series/:series/details': resource(({ ids }) => settingsOf(seriesOf(ids.series))),
  'GET /core/league/:league/series/:series/division/:division/details': resource(({ ids }) =>
    settingsOf(seriesOf(ids.division)),
  ),

  'POST /core/league/:league/series/standard': resource<SeriesSettingsPayload>(
    ({ leagueId, body }) => addSeries(leagueId, body),
    'Series created successfully',
  ),
  'PUT /core/league/series/:series/standard': resource<SeriesSettingsPayload>(
    ({ ids, body }) => saveSettings(seriesOf(ids.series), body),
    'Series updated successfully',
  ),
  'DELETE /core/series/:series': resource(({ ids }) => deleteSeries(ids.series), 'Series deleted successfully'),

  'POST /core/series/:series/pro/divisions': resource<{ divisionData: SeriesSettingsPayload }>(({ ids, body }) => {
    for (const division of divisionsOf(ids.series)) saveSettings(division, body.divisionData)
  }, 'Divisions updated successfully'),
  'POST /core/series/:series/pro/division': resource<{ divisionData: SeriesSettingsPayload }>(({ ids, body }) => {
    const { clubId, seriesID, seriesName } = seriesOf(ids.series)
    addSeries(clubId, body.divisionData, { parentSeriesId: seriesID, parentSeriesName: seriesName })
  }, 'Division created successfully'),
  'PUT /core/series/:series/pro/division/:division': resource<{ divisionData: SeriesSettingsPayload }>(
    ({ ids, body }) => saveSettings(seriesOf(ids.division), body.divisionData),
    'Division updated successfully',
  ),
  'DELETE /core/series/:series/division/:division': resource(
    ({ ids }) => deleteSeries(ids.division),
    'Division deleted successfully',
  ),

  'DELETE /core/series/:series/powerplay/:powerplay': resource(({ ids, plain }) => {
    const settings = settingsOf(seriesOf(ids.series))
    const powerPlay = settings.powerPlay.filter(({ id }) => String(id) !== plain.powerplay)
    store.seriesSettings.set(ids.series!, { ...settings, powerPlay })
  }, 'Power play deleted successfully'),
}
