import { getParentSeriesIds } from '#/core/format'

import type { SeriesListItem, TeamsList } from '../leagueTypes'

/** Teams join a series or one of its divisions, never a series that has divisions. */
export const mayCreateTeam = (teams: TeamsList | undefined, seriesList: SeriesListItem[], series?: SeriesListItem) =>
  Boolean(series) &&
  teams?.canCreate === 1 &&
  Boolean(teams.teamsList?.some((group) => group.teams)) &&
  !getParentSeriesIds(seriesList).includes(series!.seriesID)
