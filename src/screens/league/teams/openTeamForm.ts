import type { Id } from '#/api/ids'
import type { SeriesListItem } from '#/api/series'
import { t } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { nameOfSeries } from '#/screens/shared/seriesChoice'

interface TeamFormOptions {
  /** The team that is changed; without one there will be a new one. */
  teamId?: Id
  groupId?: Id
  /** Lets the user choose among the league's series. */
  showAllSeries?: boolean
}

/** Opens the form of a team, which joins or is in this series, unless the form changes that. */
export function openTeamForm(clubId: Id, series: SeriesListItem | undefined, options: TeamFormOptions = {}) {
  openScreen('CreateOrUpdateTeamScreen', {
    screenTitle: t(options.teamId ? 'UPDATE_TEAM' : 'CREATE_TEAM'),
    clubId,
    seriesDetails: series && { id: series.seriesID, value: nameOfSeries(series) },
    ...options,
  })
}
