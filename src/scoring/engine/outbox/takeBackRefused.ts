import { SCORER_CHANGED, SCORER_CHANGED_FOR_THIS_GAME } from '#/core/strings'

import { sameRecordIn } from '../clientId'
import { writeScorebook } from '../enterBalls'
import { fetchBalls } from '../requests'
import { isOfSameTap } from '../sameTap'
import { allBalls, isSameEntry, isUnsaved, mapInnings } from '../scorebook'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord, SaveBallsReply } from '../stateTypes'
import { tellScorer } from '../tellScorer'
import { dropRecords } from '../takeOut'

/** Sends records once more and gives the service's answer if it refuses them again. */
type Send = (balls: BallRecord[]) => Promise<SaveBallsReply | undefined>

/**
 * The service refuses an upload as a whole, whichever of its records is at fault. Takes back what it refuses by itself as
 * well, so that this holds up no ball to come, and lets the others stand.
 */
export async function takeBackRefused(
  session: MatchSession,
  balls: BallRecord[],
  refusal: SaveBallsReply,
  send: Send,
  haveWaited: boolean,
) {
  const waiting = stillWaiting(session, balls)
  const corrections = waiting.filter(isCorrection)
  const entries = entriesOf(
    session,
    waiting.filter((ball) => !isCorrection(ball)),
  )
  const refusalOf = async (part: BallRecord[]) =>
    isAboutScorer(refusal) || part.length === balls.length ? refusal : sendAgain(session, part, send)

  if (corrections.length) {
    const answer = await refusalOf(corrections)
    if (answer) await takeBackCorrections(session, corrections, answer)
  }
  const newest = entries.pop()
  if (!newest) return
  const answer = await refusalOf(newest)
  if (!answer) return takeBackThoseAtFault(session, entries, send)

  // The service may take nothing at all at present: that is no reason to lose what was scored before.
  showRefusal(session, answer)
  if (!haveWaited) takeOutEntry(session, newest)
}

/** Sends entries in ever smaller parts until each that the service refuses stands alone. */
async function takeBackThoseAtFault(session: MatchSession, entries: BallRecord[][], send: Send): Promise<void> {
  const answer = await sendAgain(session, entries.flat(), send)
  if (!answer || isAboutScorer(answer)) return
  if (entries.length === 1) {
    showRefusal(session, answer)
    return takeOutEntry(session, entries[0]!)
  }
  const half = Math.ceil(entries.length / 2)
  await takeBackThoseAtFault(session, entries.slice(0, half), send)
  await takeBackThoseAtFault(session, entries.slice(half), send)
}

/** What the scorer has taken back or changed since stays out. */
async function sendAgain(session: MatchSession, balls: BallRecord[], send: Send) {
  const waiting = stillWaiting(session, balls)
  return waiting.length ? send(waiting) : undefined
}

/** These records are on the device as they were sent, and the service has not got them. */
function stillWaiting(session: MatchSession, balls: BallRecord[]) {
  const stored = session.device.getSavedBalls()
  const unsavedForm = sameRecordIn(stored ? allBalls(stored).filter(isUnsaved) : [])
  return balls.filter((ball) => {
    const now = unsavedForm(ball)
    return now && isSameEntry(now, ball)
  })
}

/** Records that are still to be sent go out of the match. */
function takeOutEntry(session: MatchSession, entry: BallRecord[]) {
  const clientIds = stillWaiting(session, entry).map(({ clientId }) => clientId)
  if (clientIds.length) void dropRecords(session, clientIds)
}

/** The service has the record in another form. */
const isCorrection = ({ ballId }: BallRecord) => Boolean(ballId)

const isAboutScorer = ({ rootCause }: SaveBallsReply) => rootCause === SCORER_CHANGED

/** The records in the order in which they were made, with those together that one entry of the scorer has made. */
function entriesOf(session: MatchSession, balls: BallRecord[]) {
  const entries: BallRecord[][] = []
  for (const ball of [...balls].sort((one, other) => Number(BigInt(one.clientId) - BigInt(other.clientId)))) {
    const last = entries.at(-1)
    if (last && isOfSameTap(session, last.at(-1)!, ball)) last.push(ball)
    else entries.push([ball])
  }
  return entries
}

/** The records get the form back that the service has. Without an answer they go with the next ball again. */
async function takeBackCorrections(session: MatchSession, corrections: BallRecord[], refusal: SaveBallsReply) {
  const reply = await fetchBalls(session)
  showRefusal(session, refusal)
  if (!reply?.responseState || !reply.data) return
  const formAtService = sameRecordIn(allBalls(reply.data))
  const refusedForm = sameRecordIn(stillWaiting(session, corrections))
  const asBefore = (ball: BallRecord) => (refusedForm(ball) && formAtService(ball)) || ball
  writeScorebook(
    session,
    mapInnings(getStoreData(session).ballsData, (balls) => balls.map(asBefore)),
  )
}

function showRefusal(session: MatchSession, { rootCause }: SaveBallsReply) {
  if (rootCause === SCORER_CHANGED) tellScorer(session, SCORER_CHANGED_FOR_THIS_GAME, SCORER_CHANGED)
  else tellScorer(session, 'Invalid Input')
}
