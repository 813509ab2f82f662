import type { GlState } from '#/core/state/glTypes'
import { endOfMatch, isInningsComplete, isOverComplete, nextTurn, type Turn } from '#/scoring/engine'

/** What the lower half of the scoring screen can offer. */
export type Panel =
  'superOver' | 'endMatch' | Turn | 'innings' | 'selectBatter' | 'selectRunner' | 'selectBowler' | 'overEnd' | 'keypad'

/** The one thing that the match waits for now. */
export function nextPanel(state: GlState): Panel {
  const { continueScoring: match, actions } = state
  const end = endOfMatch(match)
  if (end === 'superOver') return end
  if (end || actions.isEndMatchClicked) return 'endMatch'
  const turn = nextTurn(state)
  if (turn) return turn
  if (isInningsComplete(state)) return 'innings'
  if (!match.striker.id) return 'selectBatter'
  if (!match.nonStriker.id) return 'selectRunner'
  if (!match.bowler.id || match.isBowlerRetired) return 'selectBowler'
  return isOverComplete(state) ? 'overEnd' : 'keypad'
}
