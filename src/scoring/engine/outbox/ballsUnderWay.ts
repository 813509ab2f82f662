import { withClientId } from '../clientId'
import type { MatchIds } from '../savedBalls'
import type { BallRecord } from '../stateTypes'
import { deleteAgain } from '../storedMatch'

/** The records of each upload that has not ended. */
const uploads = new Set<BallRecord[]>()

/** A request without an answer may last for ever; after a minute nothing waits for it any more. */
const ARRIVES_WITHIN = 60_000

/** The records that may still reach the service, in the form in which they were sent. */
export const ballsUnderWay = () => [...uploads].flat()

/** Tells them from others, also once their uploads have ended. */
export const isUnderWayNow = () => withClientId(ballsUnderWay().map(({ clientId }) => clientId))

/** What was undone meanwhile may have got there, whatever the answer. */
export async function whileUnderWay<Reply>(match: MatchIds, balls: BallRecord[], send: () => Promise<Reply>) {
  uploads.add(balls)
  const timer = setTimeout(() => uploads.delete(balls), ARRIVES_WITHIN)
  try {
    return await send()
  } finally {
    clearTimeout(timer)
    uploads.delete(balls)
    deleteAgain(match, balls)
  }
}
