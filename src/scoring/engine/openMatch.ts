import { getGlState, glDispatch } from '#/core/state/gl'

import { readKnownMatch } from './knownMatches'
import { isOpenMatch, openScoredMatch, setLiveMatchDetails } from './liveScoringState'
import { getSelectedMatchActions, resetActions, setActionsData } from './options'

/**
 * Comes before every load of a match. Another match than the one being scored starts with nothing of it; without a
 * network there is what the device knows of it.
 */
export function openMatch(matchId?: number | string) {
  const isAnother = !isOpenMatch(getGlState().continueScoring, matchId)
  glDispatch(openScoredMatch(matchId))
  if (isAnother) glDispatch(resetActions())
  if (!getGlState().continueScoring.liveMatchDetails.matchId) recallMatch(matchId)
  glDispatch(setActionsData(getSelectedMatchActions(matchId)))
}

function recallMatch(matchId?: number | string) {
  const details = readKnownMatch(getGlState().liveScoring.selectedFixtureDetails)
  if (details && String(details.matchId) === String(matchId)) glDispatch(setLiveMatchDetails(details))
}
