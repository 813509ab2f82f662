import { isComment } from './ballTypes'
import type { BallRecord, OverPosition } from './stateTypes'

/** The over that the last of these records lies in: its records by slot, without comments. */
export function runningOver(balls: BallRecord[]) {
  const last = balls.at(-1)
  return balls
    .filter((ball) => ball.over === last?.over && !isComment(ball))
    .sort((one, other) => (one.ball || 0) - (other.ball || 0))
}

export function positionOf(balls: BallRecord[]): Partial<OverPosition> {
  const last = balls.at(-1)
  return { completeOvers: last?.over, completedBallsInCurrentOver: last?.ball }
}
