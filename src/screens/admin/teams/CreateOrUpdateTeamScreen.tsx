import { useRoute, type RouteProp } from '@react-navigation/native'

import { getSeriesListThunk } from '#/api/series'
import { divisionOfTeam, getTeamThunk } from '#/api/teams'
import { ask } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { newestFirst, seriesOptions } from '#/screens/shared/seriesChoice'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'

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
  const series = offered[0]?.id
  const parts = useSeriesParts(clubId, series)
  const team = useStart(async () => {
    if (!teamId) return undefined
    const ids = { clubId, seriesId: seriesDetails?.id, teamId }
    const [reply, division] = await Promise.all([ask(getTeamThunk, ids), divisionOfTeam(ids).catch(() => null)])
    return isDone(reply) && division !== null ? { ...reply.data, division } : undefined
  })

  if (list.isLoading || parts.isLoading || !team) return <LoaderComponent />
  // An empty form would wipe what the service knows.
  if (teamId && !team.start) return <EmptyDataComponent title={t('NO_DATA_FOUND')} />
  return (
    <TeamForm
      params={params}
      initialValues={teamValues(team.start, { series, groupId })}
      seriesOptions={offered}
      knownSeries={parts.seriesList}
    />
  )
}
