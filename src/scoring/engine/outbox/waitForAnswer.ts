import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { setSaveBallInServerLoading } from '../liveScoringState'
import type { MatchSession } from '../session'

const USUALLY = 5000
/** As long as an exchange lasts without a network. */
const AFTER_A_LATE_ANSWER = 1000

let limit = USUALLY

/**
 * Waits for an exchange with the service, but not for ever: a weak network may hold a request for minutes, and the
 * scorer can't. The exchange then goes on while he enters the next ball.
 */
export async function waitForAnswer(session: MatchSession, exchange: Promise<unknown>) {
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
