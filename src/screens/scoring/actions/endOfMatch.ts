import { getGlState, glDispatch } from '#/core/state/gl'
import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, setIsEndMatchClicked } from '#/scoring/engine'
import { showInPlaceOfScoring } from '#/screens/shared/matchCentre'

import { saveEverything } from '../live/unsavedBalls'
import { returnToScoring } from './returnToScoring'

/** Offers the end of the match on the scoring screen, with the result of play. */
export function publishScores() {
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_END_MATCH_REGULAR)
  glDispatch(setIsEndMatchClicked(true))
  returnToScoring()
}

/** Lets the scorer write down the result himself. */
export function updateMatchSummary() {
  const fixture = getGlState().liveScoring.selectedFixtureDetails
  const { clubId, matchId, fixtureId } = fixture
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_END_MATCH_SUMMARY)
  // A match with a result may take no more balls: those on the device go while the scorer writes.
  void saveEverything()
  openScreen('UpdateMatchSummaryScreen', {
    clubId,
    matchId,
    fixtureId,
    type: 'scoring',
    onSuccess: (isComplete) => showInPlaceOfScoring({ ...fixture, isComplete }),
  })
}
