import { withClientId } from '../clientId'
import type { BallRecord } from '../stateTypes'

/** The records of each upload that has not ended, with the time when it began. */
const uploads = new Map<BallRecord[], number>()

/** A request without an answer may last for ever; after a minute it is taken for lost. */
const ARRIVES_WITHIN = 60_000

/** The records that may still reach the service, in the form in which they were sent. */
export const ballsUnderWay = () =>
  [...uploads].flatMap(([balls, start]) => (Date.now() - start < ARRIVES_WITHIN ? balls : []))

/** Tells them from others, also once their uploads have ended. */
export const isUnderWayNow = () => withClientId(ballsUnderWay().map(({ clientId }) => clientId))

export async function whileUnderWay<Reply>(balls: BallRecord[], send: () => Promise<Reply>) {
  uploads.set(balls, Date.now())
  try {
    return await send()
  } finally {
    uploads.delete(balls)
  }
}
