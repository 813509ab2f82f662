import { patience, threadSleep } from '#/core/format'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { setIsWaiting } from '../liveScoringState'
import type { MatchSession } from '../session'

/** As long as an exchange lasts without a network. */
const AFTER_A_LATE_ANSWER = 1000

let limit = patience

const underWay = new WeakMap<MatchSession, Promise<unknown>>()

/** Ends once the service has answered all that a match has under way, or when that takes longer than a scorer can wait. */
export const allAnswered = (session: MatchSession) => Promise.race([underWay.get(session), threadSleep(patience)])

/** How many exchanges the keys of a match wait for. */
const waits = new WeakMap<MatchSession, number>()

function wait(session: MatchSession, change: 1 | -1) {
  const count = (waits.get(session) ?? 0) + change
  waits.set(session, count)
  session.dispatch(setIsWaiting(count > 0))
  triggerForceUpdateForCreateBall()
}

/**
 * Locks the keys while the service answers, but not for ever: a weak network may hold a request for minutes, and the
 * scorer can't wait. The exchange then goes on while he enters the next ball. Nothing else locks them.
 */
export async function waitForAnswer<Answer>(session: MatchSession, exchange: Promise<Answer>, atMost = limit) {
  underWay.set(
    session,
    Promise.allSettled([underWay.get(session), exchange]).then(() => {}),
  )
  let timer: ReturnType<typeof setTimeout> | undefined
  const isLate = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => {
      limit = AFTER_A_LATE_ANSWER
      resolve(undefined)
    }, atMost)
  })
  const answer = exchange.finally(() => {
    clearTimeout(timer)
    limit = patience
  })
  wait(session, 1)
  try {
    return await Promise.race([answer, isLate])
  } finally {
    wait(session, -1)
  }
}
