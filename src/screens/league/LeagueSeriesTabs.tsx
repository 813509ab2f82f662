import { useRoute, type RouteProp } from '@react-navigation/native'
import { useSelector } from 'react-redux'

import { getSelectedLeague, getSelectedSeriesDetails } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import type { RootRoutes } from '#/navigation/routes'

import { DetailsPage } from './DetailsPage'
import { setSelectedSeriesId } from './leagueSeriesSlice'
import { getSeriesDetailsThunk } from './leagueThunks'
import type { SeriesInfo } from './leagueTypes'

/** The page of a series of the selected league. */
export default function LeagueSeriesTabs() {
  const seriesId = useRoute<RouteProp<RootRoutes, 'LeagueSeriesTabs'>>().params?.seriesId ?? 0
  const league = useSelector(getSelectedLeague)
  const details: SeriesInfo | undefined = useSelector(getSelectedSeriesDetails)

  const load = async () => {
    dispatch(setSelectedSeriesId(seriesId))
    await dispatch(getSeriesDetailsThunk({ clubId: league?.clubId, seriesId }))
  }
  return (
    <DetailsPage
      type="series"
      seriesId={seriesId}
      load={load}
      isKnown={Boolean(details)}
      title={details?.name}
      logoFilePath={details?.logoPath}
      backGroundImagePath={details?.backGroundImagePath}
      renderEditFlag={details?.canChangeBGImage === 1}
      facts={[details?.seriesType, details?.startDate]}
    />
  )
}
