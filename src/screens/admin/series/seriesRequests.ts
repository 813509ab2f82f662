import type { Id } from '#/api/ids'
import { renewSeries } from '#/api/series'
import {
  createDivisionThunk,
  createProSeriesDivisionsThunk,
  createProSeriesThunk,
  createStandardSeriesThunk,
  getDivisionDetailsThunk,
  getLeagueTagsThunk,
  getSeriesSettingsThunk,
  type ProSeriesPayload,
  updateDivisionThunk,
  updateProSeriesThunk,
  updateStandardSeriesThunk,
} from '#/api/seriesSettings'
import { decodeEntities } from '#/core/decodeEntities'
import { plainId } from '#/core/rest/resource'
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

/** Creates an advanced series, and gives its id if that is known. */
export async function createAdvancedSeries(clubId: Id, data: ProSeriesPayload) {
  const reply = await createProSeriesThunk({ leagueId: clubId, data })
  void renewSeries(clubId)
  return reply && { ...reply, seriesId: plainId((reply.data as { id?: string } | undefined)?.id) }
}

export async function renameAdvancedSeries(clubId: Id, seriesId: Id, data: { name: string }) {
  const reply = await updateProSeriesThunk({ leagueId: clubId, seriesId, data })
  void renewSeries(clubId)
  return reply
}

/** Saves the form where it belongs. */
export async function sendSeriesForm(params: Params, values: SeriesFormValues) {
  const reply = await sendTo(params, values)
  void renewSeries(params.clubId)
  return reply
}

function sendTo(params: Params, values: SeriesFormValues) {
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
    return isNew
      ? createStandardSeriesThunk({ ...ids, payload: data })
      : updateStandardSeriesThunk({ ...ids, payload: data })
  }
  return isNew ? createDivisionThunk({ ...ids, data }) : updateDivisionThunk({ ...ids, data })
}
