import { withClientId } from '../clientId'
import type { MatchIds } from '../savedBalls'
import type { BallRecord } from '../stateTypes'
import { deleteAgain, readDeletedBalls } from '../storedMatch'

/** The records of each upload that has not ended, and what ends it. */
const uploads = new Map<BallRecord[], AbortController>()

/** A request without an answer may last for ever; after a minute nothing waits for it any more. */
const ARRIVES_WITHIN = 60_000

/** The records that may still reach the service, in the form in which they were sent. */
export const ballsUnderWay = () => [...uploads.keys()].flat()

/** Tells them from others, also once their uploads have ended. */
export const isUnderWayNow = () => withClientId(ballsUnderWay().map(({ clientId }) => clientId))

/** What was undone meanwhile may have got there, whatever the answer. */
export async function whileUnderWay<Reply>(
  match: MatchIds,
  balls: BallRecord[],
  send: (signal: AbortSignal) => Promise<Reply>,
) {
  const controller = new AbortController()
  uploads.set(balls, controller)
  const timer = setTimeout(() => uploads.delete(balls), ARRIVES_WITHIN)
  try {
    return await send(controller.signal)
  } finally {
    clearTimeout(timer)
    uploads.delete(balls)
    deleteAgain(match, balls)
  }
}

/** Ends the uploads of records that were undone since: as long as they may arrive, nobody can say that these are gone. */
export function giveUpUploads(match: MatchIds) {
  const isDeleted = withClientId(readDeletedBalls(match) ?? [])
  for (const [balls, controller] of uploads) {
    if (!balls.some(isDeleted)) continue
    uploads.delete(balls)
    controller.abort()
  }
}
