import { threadSleep } from '#/core/format'

import { isLater, sameRecordIn, withClientId } from '../clientId'
import { fetchBalls, getLiveMatchInfoThunk } from '../requests'
import { allBalls } from '../scorebook'
import type { MatchSession } from '../session'
import type { BallRecord } from '../stateTypes'
import { undoneBalls } from '../storedMatch'

/** The questions that are under way. */
const questions = new WeakMap<MatchSession, Promise<boolean | undefined>>()

/**
 * Whether nobody has ended the match or gone on with it without what waits here. Else the balls may have been entered there
 * again: whoever opens it next says whether they count. Nothing when the service doesn't tell.
 */
export function isAsLeft(session: MatchSession) {
  // A network that has just come back may lose the first question.
  const ask = async () => (await compare(session)) ?? threadSleep(2000).then(() => compare(session))
  const question = questions.get(session) ?? ask().finally(() => questions.delete(session))
  questions.set(session, question)
  return question
}

/** Until it is answered new balls wait as well: each of them takes along what has waited. */
export const isAsLeftUnderWay = (session: MatchSession) => questions.get(session)

async function compare(session: MatchSession) {
  const [reply, match] = await Promise.all([
    fetchBalls(session, { isQuiet: true }),
    session.dispatch(getLiveMatchInfoThunk()),
  ])
  if (!reply?.data || !match?.data) return undefined
  const atService = allBalls(reply.data)
  const undone = undoneBalls(session).map((clientId) => ({ clientId }))
  const isThere = sameRecordIn(atService)
  const waiting = (await session.device.getUnSavedBalls()).filter((ball) => !isThere(ball))
  // Only their replies were lost.
  if (!waiting.length && !undone.some(isThere)) return true

  const isKnown = sameRecordIn([...undone, ...allBalls(session.continueScoring.ballsData)])
  // This phone may have loaded what others have entered since, and nobody has said yet what becomes of its own.
  const isOwn = withClientId(session.journal.written)
  const isOlder = (ball: BallRecord) => !waiting.some((own) => isLater(ball, own))
  return !match.data.isComplete && atService.every((ball) => isKnown(ball) && (isOwn(ball) || isOlder(ball)))
}
