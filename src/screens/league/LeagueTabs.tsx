import { useSelector } from 'react-redux'

import { getLeagueDetails, getSelectedLeague } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'

import { DetailsPage } from './DetailsPage'
import { getleaguesDetailsThunk } from './leagueThunks'
import type { LeagueDetails } from './leagueTypes'

/** The page of the selected league. */
export default function LeagueTabs() {
  const league = useSelector(getSelectedLeague)
  const details: LeagueDetails | undefined = useSelector(getLeagueDetails)
  return (
    <DetailsPage
      type="league"
      load={async () => league?.clubId && dispatch(getleaguesDetailsThunk({ clubId: league.clubId }))}
      isKnown={Boolean(details)}
      title={details?.clubName}
      logoFilePath={details?.logoFilePath}
      backGroundImagePath={details?.backGroundImagePath}
      renderEditFlag={details?.canApprovePlayers === 1}
      facts={[details?.location]}
    />
  )
}
