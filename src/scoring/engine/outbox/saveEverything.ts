import { allSavedBalls } from '../savedBalls'
import { ballsToSend } from '../scorebook'
import { openSession, type MatchSession } from '../session'
import type { SavedBallsRecord } from '../stateTypes'
import { readDeletedBalls } from '../storedMatch'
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

/** True when the service has got everything. */
export async function saveEverything(session: MatchSession) {
  giveUpUploads(session)
  await repeatDeletions(session)
  const balls = await session.device.getUnSavedBalls()
  if (balls.length) await saveWaitingBalls(session, balls)
  return isEverythingSaved(session)
}

const isWaiting = (match: SavedBallsRecord) => ballsToSend(match).length > 0 || Boolean(readDeletedBalls(match)?.length)

/** The scorer signs out. True when the service has got everything of all matches. */
export async function saveAllMatches() {
  const waiting = Object.values(allSavedBalls()).filter(isWaiting)
  const saved = await Promise.all(
    waiting.map(({ clubId, matchId }) => saveEverything(openSession({ clubId, matchId }))),
  )
  return saved.every(Boolean)
}
