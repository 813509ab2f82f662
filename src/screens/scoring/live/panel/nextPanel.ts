import type { GlState } from '#/core/state/glTypes'
import { CricketController } from '#/scoring/engine'

import { areMorePairsToBat, isInningsComplete, isMatchOver, isOverComplete } from '../matchRules'

/** What the lower half of the scoring screen can offer. */
export type Panel =
  | 'superOver'
  | 'endMatch'
  | 'continueFirstInnings'
  | 'continueSecondInnings'
  | 'startSecondInnings'
  | 'innings'
  | 'selectBatter'
  | 'selectRunner'
  | 'selectBowler'
  | 'overEnd'
  | 'keypad'

/** The one thing that the match waits for now. */
export function nextPanel(state: GlState): Panel {
  const { continueScoring: match, actions } = state
  const engine = new CricketController()
  // Sides that bat in turns do so no longer in a super over.
  const hasTurns = match.liveMatchDetails.seriesType === '2X' && !match.isSuperOverClicked

  if (engine.checkIsSuperOver() && !areMorePairsToBat(state)) return 'superOver'
  if (isMatchOver(state) || actions.isEndMatchClicked) return 'endMatch'
  if (hasTurns && engine.showContinueFirstInningsButton()) return 'continueFirstInnings'
  if (hasTurns && engine.showContinueSecondInningsButton()) return 'continueSecondInnings'
  if (hasTurns && engine.startSecondInningsIn2XSeries()) return 'startSecondInnings'
  if (isInningsComplete(state)) return 'innings'
  if (!match.striker.id) return 'selectBatter'
  if (!match.nonStriker.id) return 'selectRunner'
  if (!match.bowler.id || match.isBowlerRetired) return 'selectBowler'
  return isOverComplete(state) ? 'overEnd' : 'keypad'
}
