import { outcomeOf } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import type { ResourceResponse } from '#/core/rest/envelope'
import { deleteResource, encryptedId, getResource, postResource, putResource } from '#/core/rest/resource'
import { tellAgain } from '#/core/rest/send'

import { type Id, isSameId } from './ids'
import { getSeriesListThunk, renewSeries, type SeriesListItem } from './series'

/** What administrators do with series and divisions. Callers give plain ids; they are enciphered here. */

interface ManagedSeries {
  leagueId: Id
  seriesId: Id
}

/** The series is the one that the division belongs to. */
interface ManagedDivision extends ManagedSeries {
  divisionId: Id
}

interface PowerPlay {
  /** The first and the last over. */
  from: number
  to: number
  id: Id
}

/** The rules of a series or a division. */
export interface SeriesSettings {
  name: string
  startDate: string
  groups: number
  ballType: string
  /** Of a side. */
  maxPlayers: number
  /** The most players in a team; 0 sets no limit. */
  squadSize: number
  format: string
  maxOvers: number
  powerPlay: PowerPlay[]
  points: Record<'win' | 'lost' | 'abandoned' | 'tie' | 'bonus', number>
  /** What ranks teams, in its order, separated by commas: "nrr", "points", "wins", "winpercent", "H2H". */
  rankingOrder: string
  description: string
  tags: string[]
  pairCricket: { overs: number; startScore: number; teamRunsLost: number; teamRunsGain: number; strikeChange: 0 | 1 }
}

/** The same rules as they are saved. Those of pair cricket are empty texts in place of 0. */
export interface SeriesSettingsPayload {
  seriesName?: string
  name?: string
  startDate?: string
  groups: number
  ballType: string
  maximumPlayers: number
  format: string
  teamLimit: { hasLimit: boolean; count?: number }
  seriesType: string
  startScore: number | ''
  teamRunsLost: number | ''
  teamRunsGain: number | ''
  strikeChange: 0 | 1
  maxOvers: number
  winPoints: number
  lostPoints: number
  tiePoints: number
  abandonedPoints: number
  bonusPoints: number
  description: string
  tags: string[]
  rankingOrder: string
  powerPlay: Omit<PowerPlay, 'id'>[]
  logo: ''
  lang: 'en'
  pairOvers: number | ''
}

export const getLeagueTagsThunk = question<{ tagName: string }[], { leagueId: Id }>(
  'getLeagueTagsThunk',
  ({ leagueId }) => `/league/${encryptedId(leagueId)}/tags`,
  { send: getResource },
)

export const createStandardSeriesThunk = ({ leagueId, payload }: { leagueId: Id; payload: SeriesSettingsPayload }) =>
  add(leagueId, payload.name, () =>
    postResource(`/league/${encryptedId(leagueId)}/series/standard`, { leagueId: encryptedId(leagueId), ...payload }),
  )

export const updateStandardSeriesThunk = ({
  leagueId,
  seriesId,
  payload,
}: ManagedSeries & { payload: SeriesSettingsPayload }) =>
  putResource(`/league/series/${encryptedId(seriesId)}/standard`, { leagueId: encryptedId(leagueId), ...payload })

/** Creates a series or a division, and gives its enciphered id. Its name may be that of an older one. */
async function add<Data>(
  leagueId: Id,
  name: string | undefined,
  tell: () => Promise<ResourceResponse<Data> | undefined>,
) {
  let added: SeriesListItem | undefined
  const reply = await outcomeOf({
    tell,
    question: getSeriesListThunk,
    about: { clubId: leagueId },
    isMade(now, before) {
      const isNew = ({ seriesID, seriesName }: SeriesListItem) =>
        seriesName === name && !before?.seriesList?.some((older) => older.seriesID === seriesID)
      added = now?.seriesList?.find(isNew)
      return Boolean(added)
    },
  })
  return added ? { ...reply, data: { id: encryptedId(added.seriesID) } } : reply
}

/** Deletes a series or a division. */
async function deleteOf(leagueId: Id, deleted: Id, tell: () => Promise<ResourceResponse | undefined>) {
  const reply = await outcomeOf({
    tell,
    question: getSeriesListThunk,
    about: { clubId: leagueId },
    isMade: (now) => !now?.seriesList?.some(({ seriesID }) => isSameId(seriesID, deleted)),
    isRepeatable: true,
  })
  await renewSeries(leagueId)
  return reply
}

export const deleteStandardSeriesThunk = ({ leagueId, seriesId }: ManagedSeries) =>
  deleteOf(leagueId, seriesId, () =>
    deleteResource(`/series/${encryptedId(seriesId)}`, { leagueId: encryptedId(leagueId) }),
  )

/** The header of a series' page asks for other details. */
export const getSeriesSettingsThunk = question<SeriesSettings, ManagedSeries>(
  'getSeriesSettingsThunk',
  ({ leagueId, seriesId }) => `/league/${encryptedId(leagueId)}/series/${encryptedId(seriesId)}/details`,
  { send: getResource },
)

export const deletePoweplayThunk = ({ leagueId, seriesId, powerplayId }: ManagedSeries & { powerplayId: Id }) =>
  tellAgain(() =>
    deleteResource(
      `/series/${encryptedId(seriesId)}/powerplay/${encodeURIComponent(powerplayId)}?leagueId=${encryptedId(leagueId)}`,
    ),
  )

/** The names of an advanced series and its divisions; their settings come after. */
export interface ProSeriesPayload {
  name: string
  startDate: string
  /** As it was typed. */
  divisionCount: string
  divisions: { name: string }[]
}

/** The answer has the enciphered id of the new series. */
export const createProSeriesThunk = ({ leagueId, data }: { leagueId: Id; data: ProSeriesPayload }) =>
  add(leagueId, data.name, () =>
    postResource<{ id?: string }>('/series/pro', { leagueId: encryptedId(leagueId), ...data }),
  )

export const updateProSeriesThunk = ({ leagueId, seriesId, data }: ManagedSeries & { data: { name: string } }) =>
  putResource(`/series/${encryptedId(seriesId)}/pro`, { leagueId: encryptedId(leagueId), ...data })

/** Gives all divisions of a new advanced series the same settings. */
export const createProSeriesDivisionsThunk = ({
  leagueId,
  seriesId,
  data,
}: ManagedSeries & { data: SeriesSettingsPayload }) =>
  tellAgain(() =>
    postResource(`/series/${encryptedId(seriesId)}/pro/divisions`, {
      sameSettings: 'true',
      leagueId: encryptedId(leagueId),
      divisionData: data,
    }),
  )

/** As the details of a series. */
export const getDivisionDetailsThunk = question<SeriesSettings, ManagedDivision>(
  'getDivisionDetailsThunk',
  ({ leagueId, seriesId, divisionId }) =>
    `/league/${encryptedId(leagueId)}/series/${encryptedId(seriesId)}/division/${encryptedId(divisionId)}/details`,
  { send: getResource },
)

export const createDivisionThunk = ({ leagueId, seriesId, data }: ManagedSeries & { data: SeriesSettingsPayload }) =>
  add(leagueId, data.name, () =>
    postResource(`/series/${encryptedId(seriesId)}/pro/division`, {
      leagueId: encryptedId(leagueId),
      divisionData: data,
    }),
  )

export const updateDivisionThunk = ({
  leagueId,
  seriesId,
  divisionId,
  data,
}: ManagedDivision & { data: SeriesSettingsPayload }) =>
  putResource(`/series/${encryptedId(seriesId)}/pro/division/${encryptedId(divisionId)}`, {
    leagueId: encryptedId(leagueId),
    divisionData: data,
  })

export const deleteDivisionThunk = ({ leagueId, seriesId, divisionId }: ManagedDivision) =>
  deleteOf(leagueId, divisionId, () =>
    deleteResource(
      `/series/${encryptedId(seriesId)}/division/${encryptedId(divisionId)}?leagueId=${encryptedId(leagueId)}`,
    ),
  )
