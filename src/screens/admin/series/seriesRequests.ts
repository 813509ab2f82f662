import { getleaguesDetailsThunk } from '#/api/leagues'
import { getSeriesListThunk } from '#/api/series'
import {
  createDivisionThunk,
  createProSeriesDivisionsThunk,
  createStandardSeriesThunk,
  getDivisionDetailsThunk,
  getLeagueTagsThunk,
  getSeriesSettingsThunk,
  updateDivisionThunk,
  updateStandardSeriesThunk,
} from '#/api/seriesSettings'
import { ask } from '#/core/answers/held'
import { decodeEntities } from '#/core/decodeEntities'
import type { RootRoutes } from '#/navigation/routes'

import { convertPayload, formInitialValues, mapApiToFormValues, type SeriesFormValues } from './seriesForm'

type Params = RootRoutes['ManageSeriesScreen']

interface SeriesFormStart {
  /** There are none if the settings couldn't be loaded. */
  values?: SeriesFormValues
  tags: string[]
}

const idsOf = ({ clubId, seriesId = '', divisionId = '' }: Params) => ({ leagueId: clubId, seriesId, divisionId })

async function loadValues(params: Params) {
  if (params.mode === 'Add') return formInitialValues()
  const load = params.type === 'division' ? getDivisionDetailsThunk : getSeriesSettingsThunk
  const settings = await load(idsOf(params))
  return settings && mapApiToFormValues(settings)
}

/** What the form of a series starts with. */
export async function loadSeriesForm(params: Params): Promise<SeriesFormStart> {
  const [values, tags] = await Promise.all([loadValues(params), getLeagueTagsThunk({ leagueId: params.clubId })])
  return { values, tags: tags?.data?.map(({ tagName }) => decodeEntities(tagName)) ?? [] }
}

/** Saves the form where it belongs. */
export async function sendSeriesForm(params: Params, values: SeriesFormValues) {
  const { mode, type } = params
  const ids = idsOf(params)
  const isNew = mode === 'Add'
  if (type === 'advanced') {
    if (!isNew) return undefined
    // The divisions keep their own names and share the day on which their series starts.
    const data = convertPayload({ ...values, name: undefined, startDate: undefined })
    return createProSeriesDivisionsThunk({ ...ids, data })
  }
  const data = convertPayload(values)
  if (type === 'standard') {
    const saveSeries = isNew ? createStandardSeriesThunk : updateStandardSeriesThunk
    return saveSeries({ ...ids, payload: data })
  }
  return (isNew ? createDivisionThunk : updateDivisionThunk)({ ...ids, data })
}

/** Lets the league's pages and forms offer its series as they are now. The league tells by its name which one is current. */
export function updateSeriesList(clubId: Params['clubId']) {
  void ask(getleaguesDetailsThunk, { clubId })
  void ask(getSeriesListThunk, { clubId })
}
