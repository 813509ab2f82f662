import { dispatch } from '#/core/state/storeRef'
import type { ScoreCardRouteParams } from '#/navigation/routes'
import { setSelectedMatch, type SelectedMatch } from '#/screens/admin/myGamesSlices'

import { ScoreCardController } from './ScoreCardController'
import { clearScorecardData } from './scoreCardSlice'

/** Chooses the match that the match centre shows, and gives the params to open it with. */
export function selectMatch(match: SelectedMatch): ScoreCardRouteParams {
  dispatch(clearScorecardData())
  dispatch(setSelectedMatch(match))
  return { enableShare: true, showReload: true, onPressRefresh: new ScoreCardController().refreshScorecard }
}
