import { patience, withinPatience } from '#/core/format'

import { takeInHand } from '../inHand'
import { allSavedBalls } from '../savedBalls'
import { ballsToSend } from '../scorebook'
import { openSession, type MatchSession } from '../session'
import type { SavedBallsRecord } from '../stateTypes'
import { readDeletedBalls } from '../storedMatch'
import { tellOfDeletion } from '../takeOut'
import { giveUpUploads } from './ballsUnderWay'
import { isAsLeft } from './isAsLeft'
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
