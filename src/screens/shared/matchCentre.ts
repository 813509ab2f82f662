import { StackActions } from '@react-navigation/native'

import type { MatchIds } from '#/api/ids'
import type { SelectedMatch } from '#/api/matches'
import { closeScreensOf, navigationRef } from '#/navigation/navigate'
import type { RootRoutes, ScoreCardRouteParams } from '#/navigation/routes'

/** The params to open the match centre of a match with. */
export const matchCentreParams = (match: SelectedMatch): ScoreCardRouteParams => ({
  match,
  enableShare: true,
  showReload: true,
})

/** The match has ended: no way back leads to its scoring. */
export const closeScoring = (match: MatchIds) => closeScreensOf(match, ['Actions', 'ScoringScreen'])

/** Its match centre takes the place of the screen in front, and of the scoring below. */
export function showInPlaceOfScoring(ids: RootRoutes['ScoringScreen'], match: SelectedMatch) {
  closeScoring(ids)
  navigationRef.dispatch(StackActions.replace('ScoreCardScreen', matchCentreParams({ ...match, ...ids })))
}
