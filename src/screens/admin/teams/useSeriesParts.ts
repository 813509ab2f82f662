import { getSeriesInTeamsThunk, getTeamGroupsThunk } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'

type Id = number | string

/** The league's series with their divisions, and the groups of one: a division has its own. */
export function useSeriesParts(leagueId: Id, seriesId?: Id, divisionId?: Id) {
  const place = divisionId || seriesId
  const groups = useAnswer(getTeamGroupsThunk, place ? { leagueId, seriesId: place } : undefined)
  const series = useAnswer(getSeriesInTeamsThunk, seriesId ? { leagueId, seriesId } : undefined)
  return {
    isLoading: groups.isLoading || series.isLoading,
    groups: groups.data?.groups ?? [],
    seriesList: series.data?.seriesList,
  }
}
export type SeriesParts = ReturnType<typeof useSeriesParts>
