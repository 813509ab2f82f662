import { nextTurn, type Turn } from '../matchRules'
import type { MatchSession } from '../session'

/** "2X": the turn that the match waits for. */

const isDue = (turn: Turn) => (session: MatchSession) => nextTurn(session) === turn
export const startSecondInningsIn2XSeries = isDue('startSecondInnings')
export const showContinueFirstInningsButton = isDue('continueFirstInnings')
export const showContinueSecondInningsButton = isDue('continueSecondInnings')
