import { useRoute, type RouteProp } from '@react-navigation/native'

import { useAnswer } from '#/core/answers/useAnswer'
import { EditionSettings } from '#/core/settings'
import type { RootRoutes } from '#/navigation/routes'
import { leagueLink } from '#/screens/shared/webLinks'
import { Text } from '#/ui/kit/Text'

import { DetailsPage } from './DetailsPage'
import { getleaguesDetailsThunk } from './leagueThunks'

/** The page of a league. */
export default function LeagueTabs() {
  const { clubId = EditionSettings.customClubId } = useRoute<RouteProp<RootRoutes, 'LeagueTabs'>>().params ?? {}
  const answer = useAnswer(getleaguesDetailsThunk, { clubId })
  const details = answer.data
  return (
    <DetailsPage
      owner={{ type: 'league', clubId }}
      answer={answer}
      title={details?.clubName}
      logoFilePath={details?.logoFilePath}
      backGroundImagePath={details?.backGroundImagePath}
      mayEditPictures={details?.canApprovePlayers === 1}
      facts={[details?.location].filter(Boolean).map((fact) => (
        <Text key={fact} variant="regularText12DotColor">
          {fact}
        </Text>
      ))}
      link={leagueLink(clubId)}
      tabs={[]}
    />
  )
}
