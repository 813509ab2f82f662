import { openScreen } from '#/navigation/navigate'
import { nameOfSeries } from '#/screens/shared/seriesChoice'

import type { Id, SeriesListItem } from '../leagueTypes'

/** Opens the form of a team, which joins or is in this series, unless the form changes that. */
export const openTeamForm = (clubId: Id, series: SeriesListItem | undefined, screenTitle: string, more = {}) =>
  openScreen('CreateOrUpdateTeamScreen', {
    screenTitle,
    clubId,
    seriesDetails: series && { id: series.seriesID, value: nameOfSeries(series) },
    ...more,
  })
