import { getGlState, glDispatch } from '#/core/state/gl'

import { isOpenMatch, openScoredMatch } from './liveScoringState'
import { getSelectedMatchActions, resetActions, setActionsData } from './options'

/**
 * Comes before every load of a match. Another match than the one being scored starts with nothing of it; without a
 * network its own stored options are all that there is.
 */
export function openMatch(matchId?: number | string) {
  const isAnother = !isOpenMatch(getGlState().continueScoring, matchId)
  glDispatch(openScoredMatch(matchId))
  if (isAnother) glDispatch(resetActions())
  glDispatch(setActionsData(getSelectedMatchActions(matchId)))
}
