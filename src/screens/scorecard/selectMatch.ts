import { StackActions } from '@react-navigation/native'

import { dispatch } from '#/core/state/storeRef'
import { backToScoring, navigationRef } from '#/navigation/navigate'
import type { ScoreCardRouteParams } from '#/navigation/routes'
import { setSelectedMatch, type SelectedMatch } from '#/screens/admin/myGamesSlices'

import { ScoreCardController } from './ScoreCardController'

/** Chooses the match that the match centre shows, and gives the params to open it with. */
export function selectMatch(match: SelectedMatch): ScoreCardRouteParams {
  dispatch(setSelectedMatch(match))
  return { match, enableShare: true, showReload: true, onPressRefresh: new ScoreCardController().refreshScorecard }
}

/** The match has ended: its match centre takes the place of the scoring screen and of what is open over it. */
export function showInPlaceOfScoring(match: SelectedMatch) {
  backToScoring()
  navigationRef.dispatch(StackActions.replace('ScoreCardScreen', selectMatch(match)))
}
