import { getSelectedMatch } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { setIsRefreshing } from '#/screens/admin/myGamesSlices'

import { getMatchHeadersInfoThunk } from './scoreCardThunks'

export class ScoreCardController {
  /** Loads the shown match again; the header's reload icon turns meanwhile. */
  refreshScorecard = async () => {
    const match = getSelectedMatch(getState())
    if (!match) return
    dispatch(setIsRefreshing(true))
    await dispatch(getMatchHeadersInfoThunk({ clubId: Number(match.clubId), matchId: Number(match.matchId) }))
    dispatch(setIsRefreshing(false))
  }
}
