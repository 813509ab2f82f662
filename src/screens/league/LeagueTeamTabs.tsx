import { useRoute, type RouteProp } from '@react-navigation/native'

import { useAnswer } from '#/core/answers/useAnswer'
import type { RootRoutes } from '#/navigation/routes'
import { teamLink } from '#/screens/shared/webLinks'
import { Text } from '#/ui/kit/Text'

import { DetailsPage } from './DetailsPage'
import { getTeamThunk } from './leagueThunks'

/** The page of a team, as it plays in one series. */
export default function LeagueTeamTabs() {
  const { clubId, seriesId, teamId } = useRoute<RouteProp<RootRoutes, 'LeagueTeamTabs'>>().params
  const answer = useAnswer(getTeamThunk, { clubId, seriesId, teamId })
  const details = answer.data
  return (
    <DetailsPage
      owner={{ type: 'team', clubId, seriesId, teamId }}
      answer={answer}
      title={details?.teamName}
      logoFilePath={details?.logo_file_path}
      backGroundImagePath={details?.backGroundImagePath}
      mayEditPictures={Boolean(details?.canUpdate)}
      facts={[details?.captainName, details?.viceCaptainName].filter(Boolean).map((fact) => (
        <Text key={fact} variant="regularText12DotColor">
          {fact}
        </Text>
      ))}
      link={teamLink({ clubId, seriesId, teamId })}
      tabs={[]}
    />
  )
}
