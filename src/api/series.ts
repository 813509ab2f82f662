import { renew } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { optional, requestUrl } from '#/core/rest/requestUrl'

import type { Id, LeagueIds, SeriesIds } from './ids'
import { getleaguesDetailsThunk } from './leagues'
import { type HeaderPicture, saveHeaderPicture } from './media'

/** A series, or a division of one. */
export interface SeriesListItem {
  seriesID: number
  seriesName: string
  parentSeriesId?: number
  parentSeriesName?: string
  year?: Id
  seriesType?: string
  logo_file_path?: string
  canUpdate?: number | boolean
  canDelete?: number | boolean
}

export interface SeriesList {
  seriesList?: SeriesListItem[]
  /** 1 when the user may. */
  canCreate?: number
}

export interface SeriesInfo {
  name: string
  logoPath: string
  backGroundImagePath: string
  canChangeBGImage: 0 | 1
  seriesType: string
  startDate: string
  ballType: string
}

/** Totals of a series, by what is counted. */
export type SeriesNumbers = Record<string, Id | undefined>

export const getSeriesListThunk = question<SeriesList, LeagueIds & { limit?: number }>(
  'getSeriesListThunk',
  ({ clubId, limit }) => requestUrl('/series/getSeriesList', { clubId, ...optional({ limit }) }),
)

export const getSeriesDetailsThunk = question<SeriesInfo, SeriesIds>('getSeriesDetailsThunk', ({ clubId, seriesId }) =>
  requestUrl('/series/getSeriesDetails', { clubId, seriesId }),
)

/** Loads the series of a league anew, wherever they show. The league tells by its name which one is current. */
export const renewSeries = (clubId: Id) =>
  Promise.all([
    renew(getSeriesListThunk, { clubId }),
    renew(getSeriesDetailsThunk, { clubId }),
    renew(getleaguesDetailsThunk, { clubId }),
  ])

export const getNumbersThunk = question<SeriesNumbers, SeriesIds>('getNumbersThunk', ({ clubId, seriesId }) =>
  requestUrl('/series/getNumbers', { clubId, seriesId }),
)

export const saveSeriesLogoThunk = ({ clubId, seriesId, ...picture }: SeriesIds & HeaderPicture) =>
  saveHeaderPicture('Series', picture, getSeriesDetailsThunk, { clubId, seriesId })
