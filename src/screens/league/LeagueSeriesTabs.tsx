import { useRoute, type RouteProp } from '@react-navigation/native'

import { useAnswer } from '#/core/answers/useAnswer'
import type { RootRoutes } from '#/navigation/routes'
import { seriesLink } from '#/screens/shared/webLinks'
import { Text } from '#/ui/kit/Text'

import { DetailsPage } from './DetailsPage'
import { getSeriesDetailsThunk } from './leagueThunks'

/** The page of a series. */
export default function LeagueSeriesTabs() {
  const { clubId, seriesId } = useRoute<RouteProp<RootRoutes, 'LeagueSeriesTabs'>>().params
  const answer = useAnswer(getSeriesDetailsThunk, { clubId, seriesId })
  const details = answer.data
  return (
    <DetailsPage
      owner={{ type: 'series', clubId, seriesId }}
      answer={answer}
      title={details?.name}
      logoFilePath={details?.logoPath}
      backGroundImagePath={details?.backGroundImagePath}
      mayEditPictures={details?.canChangeBGImage === 1}
      facts={[details?.seriesType, details?.startDate].filter(Boolean).map((fact) => (
        <Text key={fact} variant="regularText12DotColor">
          {fact}
        </Text>
      ))}
      link={seriesLink({ clubId, seriesId, name: details?.name })}
      tabs={[]}
    />
  )
}
