/*
 * Lets administrators create, change and delete series, divisions and power plays. A division is
 * an entry of the same series list that carries its parent's id and name, so the helpers serve
 * both. For a standard series or a single division, a bare entry is added first and the submitted
 * settings are then saved to it. An advanced series gets its divisions at once, but their settings
 * come with a later request.
 */
import type { ProSeriesPayload, SeriesSettingsPayload } from '#/api/seriesSettings'

import { newSeries, type Series } from '../data/leagues'
import { encryptId } from '../keys'
import { withDivisions } from '../lists'
import { resource } from '../resource'
import { Refusal, type Routes } from '../routing'
import { divisionsOf, renameSeries, saveSettings, seriesOf, settingsOf, startOn } from '../seriesSettings'
import { nextId, store } from '../store'

/**
 * The entry joins the list at once, so the next call takes its id into account. The loop in
 * addAdvancedSeries relies on that.
 */
function addSeries(clubId: number, name: string, details: Partial<Series> = {}) {
  const series = newSeries(nextId(store.seriesList.map(({ seriesID }) => seriesID)), clubId, name, 'Twenty20', details)
  store.seriesList.push(series)
  return series
}

/**
 * The name is a copy, so a new name for the parent has to be written to its divisions too.
 */
const partOf = ({ seriesID, seriesName }: Series) => ({ parentSeriesId: seriesID, parentSeriesName: seriesName })

/** Its divisions get their rules in a second step. */
function addAdvancedSeries(clubId: number, { name, startDate, divisions }: ProSeriesPayload) {
  const start = startOn(startDate)
  // The parent comes first because each division needs its id.
  const series = addSeries(clubId, name, start)
  for (const division of divisions) addSeries(clubId, division.name, { ...start, ...partOf(series) })
  return { id: encryptId(series.seriesID) }
}

function deleteSeries(id?: number) {
  const series = seriesOf(id)
  // Divisions block the deletion as teams do; otherwise they would point to a parent that is gone.
  if (divisionsOf(id).length || store.teams.some(({ seriesId }) => seriesId === id)) {
    throw new Refusal(`${series.seriesName} has teams and can't be deleted.`)
  }
  // indexOf goes by identity, so this must be the list's own object. For a copy it would give -1,
  // and splice would remove the last series.
  store.seriesList.splice(store.seriesList.indexOf(series), 1)
}

/** Series and divisions as administrators create and change them. */
export const seriesRoutes: Routes = {
  'GET /core/league/:league/tags': resource(({ leagueId }) => {
    const ofLeague = store.seriesList.filter(({ clubId }) => clubId === leagueId)
    const used = ofLeague.flatMap((series) => settingsOf(series).tags)
    // The set keeps first occurrences, so the two fixed tags lead and a tag used by several series
    // comes once.
    return [...new Set(['Weekend', 'Juniors', ...used])].map((tagName) => ({ tagName }))
  }),
  'GET /core/league/:league/series/:series/details': resource(({ ids }) => settingsOf(seriesOf(ids.series))),
  'GET /core/league/:league/series/:series/division/:division/details': resource(({ ids }) =>
    settingsOf(seriesOf(ids.division)),
  ),

  'POST /core/league/:league/series/standard': resource<SeriesSettingsPayload>(
    ({ leagueId, body }) => saveSettings(addSeries(leagueId, body.name!), body),
    'Series created successfully',
  ),
  'PUT /core/league/series/:series/standard': resource<SeriesSettingsPayload>(
    ({ ids, body }) => saveSettings(seriesOf(ids.series), body),
    'Series updated successfully',
  ),
  'DELETE /core/series/:series': resource(({ ids }) => deleteSeries(ids.series), 'Series deleted successfully'),

  'POST /core/series/pro': resource<ProSeriesPayload>(
    ({ leagueId, body }) => addAdvancedSeries(leagueId, body),
    'Series created successfully',
  ),
  'PUT /core/series/:series/pro': resource<{ name: string }>(
    ({ ids, body }) => renameSeries(seriesOf(ids.series), body.name),
    'Series updated successfully',
  ),
  'POST /core/series/:series/pro/divisions': resource<{ divisionData: SeriesSettingsPayload }>(({ ids, body }) => {
    for (const series of withDivisions(ids.series!)) saveSettings(series, body.divisionData)
  }, 'Divisions updated successfully'),
  'POST /core/series/:series/pro/division': resource<{ divisionData: SeriesSettingsPayload }>(({ ids, body }) => {
    // The club is taken from the parent, so that a division belongs to the same league.
    const series = seriesOf(ids.series)
    saveSettings(addSeries(series.clubId, body.divisionData.name!, partOf(series)), body.divisionData)
  }, 'Division created successfully'),
  'PUT /core/series/:series/pro/division/:division': resource<{ divisionData: SeriesSettingsPayload }>(
    ({ ids, body }) => saveSettings(seriesOf(ids.division), body.divisionData),
    'Division updated successfully',
  ),
  'DELETE /core/series/:series/division/:division': resource(
    ({ ids }) => deleteSeries(ids.division),
    'Division deleted successfully',
  ),

  /** A division's power play comes with the series that it belongs to. */
  'DELETE /core/series/:series/powerplay/:powerplay': resource(({ ids, plain }) => {
    for (const { seriesID } of withDivisions(ids.series!)) {
      const settings = store.seriesSettings.get(seriesID)
      // Ids are compared as text because the one from the path is text. A series without stored
      // settings is passed over and gets none here.
      if (settings) settings.powerPlay = settings.powerPlay?.filter(({ id }) => String(id) !== plain.powerplay)
    }
  }, 'Power play deleted successfully'),
}
