import { StackActions } from '@react-navigation/native'

import type { SelectedMatch } from '#/api/matches'
import { backToScoring, navigationRef } from '#/navigation/navigate'
import type { RootRoutes, ScoreCardRouteParams } from '#/navigation/routes'

/** The params to open the match centre of a match with. */
export const matchCentreParams = (match: SelectedMatch): ScoreCardRouteParams => ({
  match,
  enableShare: true,
  showReload: true,
})

/** The match has ended: its match centre takes the place of the scoring screen and of what is open over it. */
export function showInPlaceOfScoring(ids: RootRoutes['ScoringScreen'], match: SelectedMatch) {
  backToScoring(ids)
  navigationRef.dispatch(StackActions.replace('ScoreCardScreen', matchCentreParams({ ...match, ...ids })))
}
