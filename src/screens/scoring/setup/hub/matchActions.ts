/*
 * Builds the action sheet for a fixture in scoring mode. The items depend on the section: an
 * upcoming fixture can be started, and one from the other sections continued or handed over.
 * Nothing runs until an item's action is called.
 */
import { closeScreensOf, openScreen } from '#/navigation/navigate'
import { openSession, type FixtureDetails } from '#/scoring/engine'
import { matchCentreParams } from '#/screens/shared/matchCentre'
import type { ActionSheetItem } from '#/ui/controls/dialogs/ActionSheetComponent'

import { finishOpenDeliveries } from '../../live/entry/enterDelivery'
import type { SectionKey } from './schedules'

function continueScoring(fixture: FixtureDetails) {
  // The open deliveries are finished on the session and its screens closed before the scoring
  // screen opens, which gets the session's ids and not the fixture's.
  const session = openSession(fixture)
  finishOpenDeliveries(session)
  closeScreensOf(session)
  openScreen('ScoringScreen', session.ids)
}

function updateSummary(fixture: FixtureDetails) {
  const { clubId, matchId, fixtureId } = fixture
  openScreen('UpdateMatchSummaryScreen', { clubId, matchId, fixtureId, type: 'scoring' })
}

/** What the scorer can do with a fixture. */
export function scoringActions(fixture: FixtureDetails, section: SectionKey): ActionSheetItem[] {
  const { clubId, matchId } = fixture
  const summary = { title: 'Update Match Summary', action: () => updateSummary(fixture) }
  const cancel = { title: 'Cancel', action: () => {} }
  if (section === 'UPCOMING_GAMES') {
    return [
      { title: 'Start Live Scoring', action: () => openScreen('matchPreviewScreen', { fixture }) },
      summary,
      cancel,
    ]
  }
  return [
    { title: 'Continue Scoring', action: () => continueScoring(fixture) },
    { title: 'Change Scorer', action: () => openScreen('ChangeScorerScreen', { fixture }) },
    summary,
    {
      title: 'Score Card',
      // The later key wins in the spread, so the score card is opened as for an unfinished match,
      // whatever the fixture says; the fixture itself is not changed.
      action: () => openScreen('ScoreCardScreen', matchCentreParams({ ...fixture, isComplete: 0 })),
    },
    { title: 'Overlay Controls', action: () => openScreen('Overlay Controls', { clubId, matchId }) },
    cancel,
  ]
}
