import { shouldUseStoreForScoring } from '#/core/state/gl'
import { showError } from '#/core/state/showError'
import { SCORER_CHANGED, SCORER_CHANGED_FOR_THIS_GAME } from '#/core/strings'

import { isDelivery, isDismissal } from '../ballTypes'
import { sameRecordIn, shiftClientId } from '../clientId'
import { writeScorebook } from '../enterBalls'
import { endsPair } from '../formats/pairCricket'
import { OfflineController } from '../OfflineController'
import { changeThePast } from '../recompute/match'
import { fetchBalls } from '../requests'
import { isPickedMatch } from '../requestsSlice'
import { allBalls, inningsKey, isSameEntry, isUnsaved, mapInnings } from '../scorebook'
import { getStoreData } from '../storeData'
import type { BallRecord, SaveBallsReply } from '../stateTypes'
import { takeOut } from '../undo'

/** Sends records once more and gives the service's answer if it refuses them again. */
type Send = (balls: BallRecord[]) => Promise<SaveBallsReply | undefined>

/**
 * The service refuses an upload as a whole, whichever of its records is at fault. Takes back what it refuses by itself as
 * well, so that this holds up no ball to come, and lets the others stand.
 */
export async function takeBackRefused(balls: BallRecord[], refusal: SaveBallsReply, send: Send) {
  const waiting = stillWaiting(balls)
  const corrections = waiting.filter(isCorrection)
  const entries = entriesOf(waiting.filter((ball) => !isCorrection(ball)))
  const refusalOf = async (part: BallRecord[]) =>
    isAboutScorer(refusal) || part.length === balls.length ? refusal : sendAgain(part, send)

  if (corrections.length) {
    const answer = await refusalOf(corrections)
    if (answer) await takeBackCorrections(corrections, answer)
  }
  const newest = entries.pop()
  if (!newest) return
  const answer = await refusalOf(newest)
  if (!answer) return takeBackThoseAtFault(entries, send)

  // The service may take nothing at all at present: that is no reason to lose what was scored before.
  showRefusal(answer)
  if (sameRecordIn(allBalls(getStoreData().ballsData))(newest[0]!)) takeOutEntry(newest)
}

/** Sends entries in ever smaller parts until each that the service refuses stands alone. */
async function takeBackThoseAtFault(entries: BallRecord[][], send: Send): Promise<void> {
  const answer = await sendAgain(entries.flat(), send)
  if (!answer || isAboutScorer(answer)) return
  if (entries.length === 1) {
    showRefusal(answer)
    return takeOutEntry(entries[0]!)
  }
  const half = Math.ceil(entries.length / 2)
  await takeBackThoseAtFault(entries.slice(0, half), send)
  await takeBackThoseAtFault(entries.slice(half), send)
}

/** What the scorer has taken back or changed since stays out. */
async function sendAgain(balls: BallRecord[], send: Send) {
  const waiting = stillWaiting(balls)
  return waiting.length ? send(waiting) : undefined
}

/** These records are on the device as they were sent, and the service has not got them. */
function stillWaiting(balls: BallRecord[]) {
  const stored = new OfflineController().getSavedBalls()
  const unsavedForm = sameRecordIn(stored ? allBalls(stored).filter(isUnsaved) : [])
  return balls.filter((ball) => {
    const now = unsavedForm(ball)
    return now && isSameEntry(now, ball)
  })
}

/** Records that are still to be sent go out of the match, the last one first. */
function takeOutEntry(entry: BallRecord[]) {
  for (const ball of entry.toReversed()) if (stillWaiting([ball]).length) void takeOut(ball)
}

/** The service has the record in another form. */
const isCorrection = ({ ballId }: BallRecord) => Boolean(ballId)

const isAboutScorer = ({ rootCause }: SaveBallsReply) => rootCause === SCORER_CHANGED

/** A wicket in pair cricket comes right behind the record of its cost. */
const isWicketOf = (cost: BallRecord, ball: BallRecord) =>
  cost.ballType === 'Remove Penalties' &&
  isDismissal(ball) &&
  String(shiftClientId(cost.clientId, 1)) === String(ball.clientId)

const isFiller = ({ ballType }: BallRecord) => ballType === 'Bowler Count Ball'

/** Whether a delivery was the last that the scorer allows in an over: the engine has completed that with fillers. */
function hasEndedOver({ inningsNumber, over, isSuperOver }: BallRecord) {
  const { ballsData, maxBallsPerOver } = getStoreData()
  const bowled = ballsData[inningsKey(inningsNumber)].filter(
    (ball) => ball.over === over && ball.isSuperOver === isSuperOver && isDelivery(ball) && !isFiller(ball),
  )
  return bowled.length === maxBallsPerOver
}

const isFillerOf = (entry: BallRecord[], ball: BallRecord) =>
  isFiller(ball) && (isFiller(entry.at(-1)!) || hasEndedOver(ball))

/** The records in the order in which they were made, with those together that one entry of the scorer has made. */
function entriesOf(balls: BallRecord[]) {
  const entries: BallRecord[][] = []
  for (const ball of balls.toSorted((one, other) => Number(BigInt(one.clientId) - BigInt(other.clientId)))) {
    const last = entries.at(-1)
    if (last && (isWicketOf(last[0]!, ball) || isFillerOf(last, ball) || endsPair(ball))) last.push(ball)
    else entries.push([ball])
  }
  return entries
}

/** The records get the form back that the service has. Without an answer they go with the next ball again. */
async function takeBackCorrections(corrections: BallRecord[], refusal: SaveBallsReply) {
  const { clubId, matchId } = getStoreData().selectedFixtureDetails
  const reply = await fetchBalls({ clubId, matchId })
  if (!isPickedMatch({ clubId, matchId })) return

  showRefusal(refusal)
  if (!reply?.responseState || !reply.data) return
  const formAtService = sameRecordIn(allBalls(reply.data))
  const refusedForm = sameRecordIn(stillWaiting(corrections))
  const asBefore = (ball: BallRecord) => (refusedForm(ball) && formAtService(ball)) || ball
  changeThePast(() => writeScorebook(mapInnings(getStoreData().ballsData, (balls) => balls.map(asBefore))))
}

function showRefusal({ rootCause }: SaveBallsReply) {
  // With the scoring state in the store, the error slice tells the scorer by itself.
  if (shouldUseStoreForScoring()) return
  if (rootCause === SCORER_CHANGED) showError(SCORER_CHANGED_FOR_THIS_GAME, SCORER_CHANGED)
  else showError('Invalid Input')
}
