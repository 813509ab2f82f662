import type { GlState } from '#/core/state/glTypes'
import { eliminateCountBalls } from '#/scoring/engine'

import { inningsScore } from '../card/teamScores'

/** How far the service has the innings; nothing while it lacks the first ball. */
export function savedUpTo(state: GlState) {
  const { currentInningsBalls, currentInningsNumber } = state.continueScoring
  const balls = eliminateCountBalls(currentInningsBalls)
  const firstUnsaved = balls.findIndex(({ isSaved }) => !isSaved)
  if (firstUnsaved < 0) return String(inningsScore(state, currentInningsNumber).overs)
  const last = balls[firstUnsaved - 1]
  return last && `${last.over}.${last.ball}`
}
