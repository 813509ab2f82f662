import { useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'

import { getSelectedLeague, getSelectedTeam, getSelectedTeamDetails } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import type { RootRoutes } from '#/navigation/routes'

import { DetailsPage } from './DetailsPage'
import { setSelectedTeam } from './leagueTeamSlice'
import { getTeamThunk } from './leagueThunks'
import type { TeamDetails } from './leagueTypes'

/** The page of the selected team, as it plays in one series. */
export default function LeagueTeamTabs() {
  const seriesId = useRoute<RouteProp<RootRoutes, 'LeagueTeamTabs'>>().params?.seriesId ?? 0
  const league = useSelector(getSelectedLeague)
  const teamId = useSelector(getSelectedTeam)
  const details: TeamDetails | undefined = useSelector(getSelectedTeamDetails)
  useEffect(() => () => void dispatch(setSelectedTeam(undefined)), [])

  return (
    <DetailsPage
      type="team"
      seriesId={seriesId}
      teamId={teamId}
      load={() => dispatch(getTeamThunk({ clubId: league?.clubId, seriesId, teamId }))}
      isKnown={Boolean(details)}
      title={details?.teamName}
      logoFilePath={details?.logo_file_path}
      backGroundImagePath={details?.backGroundImagePath}
      renderEditFlag={Boolean(details?.canUpdate)}
      facts={[details?.captainName, details?.viceCaptainName]}
    />
  )
}
