import { isSameId, type Id } from '#/api/ids'
import type { SeriesListItem } from '#/api/series'
import type { TeamsList } from '#/api/teams'
import { getParentSeriesIds } from '#/core/format'

/** Teams join a series or one of its divisions, never a series that has divisions. */
export const mayCreateTeam = (teams: TeamsList | undefined, seriesList: SeriesListItem[], seriesId?: Id) =>
  Boolean(seriesId) && teams?.canCreate === 1 && !getParentSeriesIds(seriesList).some((id) => isSameId(id, seriesId))
