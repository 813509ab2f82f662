import { isComment, isDismissal, isLegalBall, isSuperOverBall } from './ballTypes'
import { isLater } from './clientId'
import type { BallRecord } from './stateTypes'

/**
 * The records of an innings stand in the order in which they were made, but for balls that were written down later. Their
 * place follows from their own numbers, so that the device finds the same one after every change and every load, and so
 * does the service: over, slot, and `ballInstance` for the records that share a slot.
 */

function isBehind(other: BallRecord, { over, ball, ballInstance = 1 }: BallRecord) {
  const isOfSuperOver = isSuperOverBall(other) ? 1 : 0
  const steps = [isOfSuperOver, other.over - over, other.ball - ball, (other.ballInstance ?? 1) - ballInstance]
  return (steps.find((step) => step) ?? 0) > 0
}

/** Puts the balls that were written down later in their places, among the records that there were at that time. */
export function inOrder(balls: BallRecord[]) {
  const added = balls.filter(({ isNewBall }) => isNewBall)
  if (!added.length) return balls

  const ordered = balls.filter(({ isNewBall }) => !isNewBall)
  for (const ball of added.sort((one, other) => (isLater(one, other) ? 1 : -1))) {
    const next = ordered.findIndex((other) => isLater(other, ball) || isBehind(other, ball))
    ordered.splice(next < 0 ? ordered.length : next, 0, ball)
  }
  return ordered
}

/**
 * Writes down a ball that was missed. Of the records with its slot, those that tell who was out or came in stay behind it,
 * and so does the legal ball: a wide or no-ball was bowled before that.
 */
export function withPastBall(balls: BallRecord[], added: BallRecord) {
  const hasItsSlot = (other: BallRecord) =>
    other.over === added.over && other.ball === added.ball && !isSuperOverBall(other)
  const staysBehind = (other: BallRecord) =>
    hasItsSlot(other)
      ? (isLegalBall(other) && !isLegalBall(added)) || isDismissal(other) || isComment(other)
      : isBehind(other, added)
  const next = balls.findIndex(staysBehind)
  const place = next < 0 ? balls.length : next
  const instances = (others: BallRecord[]) => others.filter(hasItsSlot).map(({ ballInstance = 1 }) => ballInstance)

  const ballInstance = Math.max(0, ...instances(balls.slice(0, place))) + 1
  const missingRoom = ballInstance + 1 - Math.min(...instances(balls.slice(place)))
  const moved = (other: BallRecord) =>
    missingRoom > 0 && hasItsSlot(other)
      ? { ...other, ballInstance: (other.ballInstance ?? 1) + missingRoom, isSaved: false }
      : other
  return [...balls.slice(0, place), { ...added, ballInstance }, ...balls.slice(place).map(moved)]
}
