import { getBallInstance } from './arithmetic/overs'
import { isComment, isDismissal, isLegalBall, isSuperOverBall } from './ballTypes'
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

/**
 * Where a ball belongs that is written down later. Of the records with its number, those that tell who was out or came
 * in stay behind it, and so does the legal ball: a wide or no-ball was bowled before that.
 */
function placeOfPastBall(balls: BallRecord[], added: BallRecord) {
  const { over, ball } = added
  const staysBehind = (other: BallRecord) =>
    isSuperOverBall(other) ||
    other.over > over ||
    (other.over === over &&
      (other.ball > ball ||
        (other.ball === ball &&
          ((isLegalBall(other) && !isLegalBall(added)) || isDismissal(other) || isComment(other)))))
  const next = balls.findIndex(staysBehind)
  return next < 0 ? balls.length : next
}

/**
 * Writes a ball of a past over where it belongs. `ballInstance` tells the records apart that share its number: those
 * behind it make room.
 */
export function withPastBall(balls: BallRecord[], added: BallRecord) {
  const { over, ball: ballNumber, ballType } = added
  const hasItsNumber = (other: BallRecord) =>
    other.over === over && other.ball === ballNumber && !isSuperOverBall(other)
  const place = placeOfPastBall(balls, added)
  const [before, behind] = [balls.slice(0, place), balls.slice(place)]
  const currentRunningOver = before.filter((other) => hasItsNumber(other) && !isComment(other))
  const ballInstance = getBallInstance({ ballNumber, currentRunningOver, ballType })

  const missingRoom = ballInstance + 1 - (behind.find(hasItsNumber)?.ballInstance ?? 1)
  const moved = (other: BallRecord) =>
    missingRoom > 0 && hasItsNumber(other)
      ? { ...other, ballInstance: (other.ballInstance ?? 1) + missingRoom, isSaved: false }
      : other
  return [...before, { ...added, ballInstance }, ...behind.map(moved)]
}
