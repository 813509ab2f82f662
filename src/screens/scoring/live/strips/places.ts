import type { MatchState } from '#/core/state/glTypes'
import { eliminateCountBalls, isSuperOverBall, type BallRecord } from '#/scoring/engine'

import { inningsScore } from '../card/teamScores'

/** Where a ball stands in its innings: "3.4", or in "100b" its number. Nothing was bowled before a super over. */
export function placeOfBall(record: BallRecord, seriesType: string) {
  const { ball } = record
  const over = isSuperOverBall(record) ? 0 : record.over
  return seriesType === '100b' ? `${over * 5 + ball}` : `${over}.${ball}`
}

/** How far the innings is. */
export const currentPlace = (state: MatchState) =>
  String(inningsScore(state, state.continueScoring.currentInningsNumber).overs)

/** How far the service has the innings; nothing while it lacks the first ball. */
export function savedUpTo(state: MatchState) {
  const { currentInningsBalls, liveMatchDetails } = state.continueScoring
  const balls = eliminateCountBalls(currentInningsBalls)
  const firstUnsaved = balls.findIndex(({ isSaved }) => !isSaved)
  if (firstUnsaved < 0) return currentPlace(state)
  const last = balls[firstUnsaved - 1]
  return last && placeOfBall(last, liveMatchDetails.seriesType)
}
