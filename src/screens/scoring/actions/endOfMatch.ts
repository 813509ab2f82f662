import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'
import { showInPlaceOfScoring } from '#/screens/shared/matchCentre'

import { returnToScoring } from './returnToScoring'

/** Offers the end of the match on the scoring screen, with the result of play. */
export function publishScores(session: MatchSession) {
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_END_MATCH_REGULAR)
  session.journal.decide((decided) => ({ ...decided, asked: 'isEndMatchClicked' }))
  returnToScoring()
}

/** Lets the scorer write down the result himself. */
export function updateMatchSummary(session: MatchSession) {
  const { fixture, ids } = session
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_END_MATCH_SUMMARY)
  openScreen('UpdateMatchSummaryScreen', {
    ...ids,
    fixtureId: fixture.fixtureId,
    type: 'scoring',
    onSuccess: (isComplete) => showInPlaceOfScoring(ids, { ...fixture, isComplete }),
  })
}
