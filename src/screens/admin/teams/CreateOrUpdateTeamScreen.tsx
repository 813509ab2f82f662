/*
 * Gathers what the team form needs and shows the form only once that is there. The route decides
 * whether the user chooses from all series of the club or gets the one it names. The first series
 * offered is the one the form starts with, and its divisions and groups are loaded ahead.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { getSeriesListThunk } from '#/api/series'
import { getTeamWithDivision } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { newestFirst, seriesOptions } from '#/screens/shared/seriesChoice'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'

import { useStart } from '#/screens/shared/useStart'
import { TeamForm } from './TeamForm'
import { teamValues } from './teamValues'
import { useSeriesParts } from './useSeriesParts'

/** Adds a team to a series, or changes one. */
export default function CreateOrUpdateTeamScreen() {
  const { t } = useTranslation()
  const { params } = useRoute<RouteProp<RootRoutes, 'CreateOrUpdateTeamScreen'>>()
  const { clubId, teamId, seriesDetails, groupId, showAllSeries = false } = params
  const list = useAnswer(getSeriesListThunk, showAllSeries ? { clubId } : undefined)
  const offered = showAllSeries
    ? seriesOptions(newestFirst(list.data?.seriesList))
    : seriesDetails
      ? [seriesDetails]
      : []
  // Undefined if nothing is offered; no divisions or groups are asked for then.
  const series = offered[0]?.id
  const parts = useSeriesParts(clubId, series)
  // A new team has nothing to fetch, so its start holds undefined. That is no failure, which is
  // why the check below looks at teamId first.
  const team = useStart(async () =>
    teamId ? getTeamWithDivision({ clubId, seriesId: seriesDetails?.id, teamId }) : undefined,
  )

  if (showAllSeries && !offered.length) return <NothingThere answer={list} text={t('LEAGUE_SERIES_EMPTY')} />
  // The form keeps the values of its first rendering, so it must not appear before they are
  // complete.
  if (parts.isLoading || !team) return <LoaderComponent />
  // An empty form would wipe what the service knows.
  if (teamId && !isDone(team.start)) return <FailureNotice reply={team.start} onTryAgain={team.loadAgain} />
  return (
    <TeamForm
      params={params}
      initialValues={teamValues(team.start?.data, { series, groupId })}
      seriesOptions={offered}
      knownSeries={parts.seriesList}
    />
  )
}
