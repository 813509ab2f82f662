import { getParentSeriesIds } from '#/core/format'
import { isSameId } from '#/screens/shared/seriesChoice'

import type { Id, SeriesListItem, TeamsList } from '../leagueTypes'

/** Teams join a series or one of its divisions, never a series that has divisions. */
export const mayCreateTeam = (teams: TeamsList | undefined, seriesList: SeriesListItem[], seriesId?: Id) =>
  Boolean(seriesId) && teams?.canCreate === 1 && !getParentSeriesIds(seriesList).some((id) => isSameId(id, seriesId))
