import { isSameId, type Id } from '#/api/ids'
import type { SeriesListItem } from '#/api/series'
import type { TeamGroup } from '#/api/teams'

/** What a league's tabs show. What isn't chosen isn't limited. */
export interface LeagueFilter {
  year?: Id
  seriesId?: Id
  teamId?: Id
}

/** A division is told with the series that it belongs to. */
export const nameOfSeries = ({ seriesName, parentSeriesName }: SeriesListItem) =>
  parentSeriesName ? `${seriesName} (${parentSeriesName})` : seriesName

/** The choices of a picker. */
export const seriesOptions = (list: SeriesListItem[]) =>
  list.map((series) => ({ id: series.seriesID, value: nameOfSeries(series) }))

/** The newest come first. */
export const newestFirst = (list: SeriesListItem[] = []) => [...list].sort((a, b) => b.seriesID - a.seriesID)

export const yearsOf = (list: SeriesListItem[]) => [...new Set(list.map(({ year }) => year).filter(Boolean))] as Id[]

export const seriesOfYear = (list: SeriesListItem[], year?: Id) =>
  year ? list.filter((series) => isSameId(series.year, year)) : list

/** Another year begins with its newest series; every other choice below it starts anew. */
export const chooseYear = (list: SeriesListItem[], year?: Id): LeagueFilter => ({
  year,
  seriesId: seriesOfYear(list, year)[0]?.seriesID,
})

/** The choice as it stands while its series is there; one that has been deleted limits nothing. */
export function validChoice(list: SeriesListItem[], filter: LeagueFilter): LeagueFilter {
  const { year, seriesId } = filter
  if (!seriesId || list.some(({ seriesID }) => isSameId(seriesID, seriesId))) return filter
  return year && seriesOfYear(list, year).length ? chooseYear(list, year) : {}
}

/** A table belongs to one series: the chosen one, else the league's current one, else the newest of the year. */
export function shownSeries(list: SeriesListItem[], { year, seriesId }: LeagueFilter, currentSeries?: string) {
  const ofYear = seriesOfYear(list, year)
  return (
    list.find(({ seriesID }) => isSameId(seriesID, seriesId)) ??
    ofYear.find(({ seriesName }) => seriesName === currentSeries) ??
    ofYear[0]
  )
}

export const teamsOf = (groups: TeamGroup[] = []) => groups.flatMap(({ teams = [] }) => teams)
