import { getSeriesInTeamsThunk, getTeamGroupsThunk } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'

type Id = number | string

/** The groups of a series, and the league's series with their divisions. */
export function useSeriesParts(leagueId: Id, seriesId?: Id) {
  const ids = seriesId ? { leagueId, seriesId } : undefined
  const groups = useAnswer(getTeamGroupsThunk, ids)
  const series = useAnswer(getSeriesInTeamsThunk, ids)
  return {
    isLoading: groups.isLoading || series.isLoading,
    groups: groups.data?.groups ?? [],
    seriesList: series.data?.seriesList,
  }
}
export type SeriesParts = ReturnType<typeof useSeriesParts>
