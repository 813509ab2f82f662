import type { MatchState } from '#/core/state/glTypes'
import { endOfMatch, isInningsComplete, isOverComplete, nextTurn, type Turn } from '#/scoring/engine'

/** What the lower half of the scoring screen can offer. */
export type Panel =
  'superOver' | 'endMatch' | Turn | 'innings' | 'selectBatter' | 'selectRunner' | 'selectBowler' | 'overEnd' | 'keypad'

/** The one thing that the match waits for now. */
export function nextPanel(state: MatchState): Panel {
  const { continueScoring: match, actions } = state
  const end = endOfMatch(match)
  // After a restart no record tells who begins a super over if nobody has batted in it.
  if (end === 'superOver' || (match.isSuperOverClicked && !match.battingTeamName)) return 'superOver'
  if (end || actions.isEndMatchClicked) return 'endMatch'
  const turn = nextTurn(state)
  if (turn) return turn
  if (isInningsComplete(state)) return 'innings'
  if (!match.striker.id) return 'selectBatter'
  if (!match.nonStriker.id) return 'selectRunner'
  if (!match.bowler.id || match.isBowlerRetired) return 'selectBowler'
  return isOverComplete(state) ? 'overEnd' : 'keypad'
}
