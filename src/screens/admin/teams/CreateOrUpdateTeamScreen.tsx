import { useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useState } from 'react'

import { ask, useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { newestFirst } from '#/screens/shared/seriesChoice'
import { getSeriesListThunk, getTeamThunk } from '#/screens/league/leagueThunks'
import type { Id, TeamDetails } from '#/screens/league/leagueTypes'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'
import { LoaderComponent } from '#/ui/controls/LoaderComponent'

import { TeamForm } from './TeamForm'
import { teamValues } from './teamValues'
import { useSeriesParts } from './useSeriesParts'

/** Adds a team to a series, or changes one. */
export default function CreateOrUpdateTeamScreen() {
  const { t } = useTranslation()
  const { params } = useRoute<RouteProp<RootRoutes, 'CreateOrUpdateTeamScreen'>>()
  const { clubId, teamId, seriesDetails, groupId, showAllSeries = false } = params
  const list = useAnswer(getSeriesListThunk, showAllSeries ? { clubId } : undefined)
  const seriesList = newestFirst(list.data?.seriesList).map(({ seriesID, seriesName }) => ({
    id: seriesID,
    value: seriesName,
  }))
  const offered = showAllSeries ? seriesList : seriesDetails ? [seriesDetails] : []
  const series = offered[0]?.id
  const parts = useSeriesParts(clubId, series)
  const team = useTeamAsItIs({ clubId, seriesId: seriesDetails?.id, teamId })

  if (list.isLoading || parts.isLoading || team.isLoading) return <LoaderComponent />
  // An empty form would wipe what the service knows.
  if (teamId && !team.data) return <EmptyDataComponent title={t('NO_DATA_FOUND')} />
  return (
    <TeamForm
      params={params}
      initialValues={teamValues(team.data, { series, groupId })}
      seriesOptions={offered}
      knownSeries={parts.seriesList}
    />
  )
}

interface TeamIds {
  clubId: Id
  seriesId?: Id
  teamId?: Id
}

/** Asks for the team anew: the form would save what was known before over what others have changed since. */
function useTeamAsItIs({ clubId, seriesId, teamId }: TeamIds) {
  const [answer, setAnswer] = useState<{ data?: TeamDetails }>()
  useEffect(() => {
    if (!teamId) return
    void ask(getTeamThunk, { clubId, seriesId, teamId }).then((reply) =>
      setAnswer({ data: isDone(reply) ? reply.data : undefined }),
    )
  }, [clubId, seriesId, teamId])
  return { isLoading: Boolean(teamId) && !answer, data: answer?.data }
}
