import { patience, withinPatience } from '#/core/format'

import { isLater, sameRecordIn, withClientId } from '../clientId'
import { takeInHand } from '../inHand'
import { fetchBalls, getLiveMatchInfoThunk } from '../requests'
import { allSavedBalls } from '../savedBalls'
import { allBalls, ballsToSend } from '../scorebook'
import { openSession, type MatchSession } from '../session'
import type { BallRecord, SavedBallsRecord } from '../stateTypes'
import { readDeletedBalls, undoneBalls } from '../storedMatch'
import { tellOfDeletion } from '../takeOut'
import { giveUpUploads } from './ballsUnderWay'
import { saveWaitingBalls } from './sendBalls'

/** For the moments after which nobody may send any more what waits on this phone. */

/** Tells the service once more of deletions that it hasn't confirmed. */
export async function repeatDeletions(session: MatchSession) {
  const deletions = session.device.getDeletedBalls()
  if (deletions?.length) await tellOfDeletion(session, deletions)
}

/** Whether the service has the match as the scorer left it. */
export const isEverythingSaved = async (session: MatchSession) =>
  !session.device.getDeletedBalls()?.length && !(await session.device.getUnSavedBalls()).length

/**
 * Whether nobody has ended the match or gone on with it without what waits here. Else the balls may have been entered there
 * again: whoever opens it next says whether they count. Nothing when the service doesn't tell.
 */
export async function isAsLeft(session: MatchSession) {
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

/**
 * True when the service has got everything, and false when the match has gone on without what waits here. A line that takes
 * longer than a scorer waits gives nothing yet: the work goes on, and who tries again may find it done.
 */
export const saveEverything = (session: MatchSession) => withinPatience(saveWaiting(session), 2 * patience)

async function saveWaiting(session: MatchSession) {
  giveUpUploads(session)
  if (await isEverythingSaved(session)) return true
  const isOurs = await isAsLeft(session)
  if (!isOurs) return isOurs

  await repeatDeletions(session)
  const balls = await session.device.getUnSavedBalls()
  if (balls.length) await saveWaitingBalls(session, balls)
  return (await isEverythingSaved(session)) || undefined
}

const isWaiting = (match: SavedBallsRecord) => ballsToSend(match).length > 0 || Boolean(readDeletedBalls(match)?.length)
const waitingMatches = () => Object.values(allSavedBalls()).filter(isWaiting)

/** Whether something waits on this phone, in any match. */
export const isAnythingWaiting = () => waitingMatches().length > 0

/** The scorer signs out: the next user has no match yet. */
export async function saveAllMatches() {
  takeInHand(undefined)
  await Promise.all(waitingMatches().map(({ clubId, matchId }) => saveEverything(openSession({ clubId, matchId }))))
}
