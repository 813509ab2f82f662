import { threadSleep } from '#/core/format'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { setSaveBallInServerLoading } from '../liveScoringState'
import type { MatchSession } from '../session'

const USUALLY = 5000
/** As long as an exchange lasts without a network. */
const AFTER_A_LATE_ANSWER = 1000

let limit = USUALLY

const underWay = new WeakMap<MatchSession, Promise<unknown>>()

/** Ends once the service has answered all that a match has under way, or when that takes longer than a scorer can wait. */
export const allAnswered = (session: MatchSession) => Promise.race([underWay.get(session), threadSleep(USUALLY)])

/**
 * Waits for an exchange with the service, but not for ever: a weak network may hold a request for minutes, and the
 * scorer can't. The exchange then goes on while he enters the next ball.
 */
export async function waitForAnswer(session: MatchSession, exchange: Promise<unknown>) {
  underWay.set(
    session,
    Promise.allSettled([underWay.get(session), exchange]).then(() => {}),
  )
  let timer: ReturnType<typeof setTimeout> | undefined
  const isLate = new Promise<true>((resolve) => (timer = setTimeout(resolve, limit, true)))
  const answer = exchange.finally(() => {
    clearTimeout(timer)
    limit = USUALLY
  })
  if ((await Promise.race([answer, isLate])) !== true) return

  limit = AFTER_A_LATE_ANSWER
  session.dispatch(setSaveBallInServerLoading(false))
  triggerForceUpdateForCreateBall()
}
