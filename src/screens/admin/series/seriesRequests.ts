/*
 * Loads what a series form starts with and sends what it holds, choosing the request by the mode
 * and type of the route. Values pass through the mapping on the way in and through convertPayload
 * on the way out. Each function that writes waits for its reply, then starts renewing the club's
 * series without waiting for that, whatever the reply was.
 */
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
import { ask } from '#/core/answers/held'
import { decodeEntities } from '#/core/decodeEntities'
import { plainId } from '#/core/rest/resource'
import type { RootRoutes } from '#/navigation/routes'

import { convertPayload, formInitialValues, mapApiToFormValues, type SeriesFormValues } from './seriesForm'

type Params = RootRoutes['ManageSeriesScreen']

/**
 * A route to something new may lack the later ids; empty texts keep the shape the same for each
 * request.
 */
const idsOf = ({ clubId, seriesId = '', divisionId = '' }: Params) => ({ leagueId: clubId, seriesId, divisionId })

function askForSettings(params: Params) {
  const ids = idsOf(params)
  return params.type === 'division' ? ask(getDivisionDetailsThunk, ids) : ask(getSeriesSettingsThunk, ids)
}

/** What the form of a series starts with. There are no values if its settings can't be had; the reply says why. */
export async function loadSeriesForm(params: Params) {
  // Neither request needs the other, so they run together. Adding has no settings to ask for.
  const [settings, tags] = await Promise.all([
    params.mode === 'Edit' ? askForSettings(params) : undefined,
    ask(getLeagueTagsThunk, { leagueId: params.clubId }),
  ])
  // Editing without settings leaves the values undefined instead of falling back to defaults,
  // which could then be saved over the real ones. Missing tags only give an empty list.
  return {
    settings,
    values: params.mode === 'Add' ? formInitialValues() : settings?.data && mapApiToFormValues(settings.data),
    tags: tags?.data?.map(({ tagName }) => decodeEntities(tagName)) ?? [],
  }
}

/** Creates an advanced series, and gives its id if that is known. */
export async function createAdvancedSeries(clubId: Id, data: ProSeriesPayload) {
  const reply = await createProSeriesThunk({ leagueId: clubId, data })
  void renewSeries(clubId)
  // Without a reply the result is undefined; with one that lacks data, plainId is given undefined.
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
    // Here only the creation of divisions has a request. In other modes nothing is sent, and the
    // caller gets undefined as the reply.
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
  // What is neither advanced nor standard is a division, which unlike the former sends its own
  // name and start date.
  return isNew ? createDivisionThunk({ ...ids, data }) : updateDivisionThunk({ ...ids, data })
}
