/*
 * Reloads the headers of the match selected in the store, raising a refreshing flag before the
 * request and lowering it after the answer.
 */
import { ask } from '#/core/answers/useAnswer'
import { getSelectedMatch } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { setIsRefreshing } from '#/screens/admin/myGamesSlices'

import { getMatchHeadersInfoThunk } from './scoreCardThunks'

export class ScoreCardController {
  /** Loads the shown match again; the header's reload icon turns meanwhile. */
  refreshScorecard = async () => {
    const match = getSelectedMatch(getState())
    // Without a selected match there are no ids to ask with.
    if (!match) return
    dispatch(setIsRefreshing(true))
    await ask(getMatchHeadersInfoThunk, { clubId: match.clubId, matchId: match.matchId })
    dispatch(setIsRefreshing(false))
  }
}
