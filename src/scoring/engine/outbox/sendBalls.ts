import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { failureText } from '#/core/rest/tellFailure'
import { otherMeta } from '#/core/state/appSlices'
import { getState } from '#/core/state/storeRef'
import { BALLS_WAIT } from '#/core/strings'
import { t } from '#/i18n'

import { sameRecordIn, withClientId } from '../clientId'
import { correctBalls } from '../enterBalls'
import { isScorerHere } from '../inHand'
import { saveBallsThunk } from '../requests'
import { allBalls, ballsToSend, isSameEntry, isUnsaved } from '../scorebook'
import type { MatchSession } from '../session'
import type { BallRecord, SaveBallsReply } from '../stateTypes'
import { ownBalls } from '../strayBalls'
import { tellScorer } from '../tellScorer'
import { ballsUnderWay, whileUnderWay } from './ballsUnderWay'
import { isAsLeftUnderWay } from './isAsLeft'
import { deleteBallThunk } from './sendDeletions'
import { takeBackRefused } from './takeBackRefused'
import { waitForAnswer } from './waitForAnswer'

/**
 * The outbox of a match is the device's copy of it: a record waits in it until the service has acknowledged it, a deletion
 * until it is confirmed. Whatever waits goes with the next ball, or when the match or the scoring session ends.
 */

/** The records that go with the next upload. */
export const getUnsavedBalls = (session: MatchSession) => ballsToSend(session.device.getSavedBalls())

/**
 * Sends records that the scorer has just entered or corrected. What the service doesn't acknowledge stays on the device and
 * goes with the next upload.
 */
export const saveBallsInSever = (session: MatchSession, records: BallRecord[], onSaved?: () => void) =>
  waitForAnswer(session, upload(session, records, { onSaved }))

/** Sends records that have waited, in the form that they have by now. Should the service take none at present, they wait on. */
export const saveWaitingBalls = (session: MatchSession, records: BallRecord[]) =>
  waitForAnswer(session, upload(session, stillUnsaved(session, records), { haveWaited: true }))

const stillUnsaved = (session: MatchSession, records: BallRecord[]) =>
  allBalls(session.continueScoring.ballsData).filter(isUnsaved).filter(sameRecordIn(records))

async function upload(
  session: MatchSession,
  records: BallRecord[],
  { onSaved, haveWaited = false }: { onSaved?: () => void; haveWaited?: boolean } = {},
) {
  try {
    correctBalls(session, records)
    const question = haveWaited ? undefined : isAsLeftUnderWay(session)
    // Where others have gone on, its scorer says first what counts.
    if (question && (await question) === false) return

    const balls = sendableNow(ownBalls(session, question ? stillUnsaved(session, records) : records))
    if (!balls.length) return

    const refusal = await send(session, balls, onSaved)
    if (refusal) await takeBackRefused(session, balls, refusal, (part) => send(session, part, onSaved), haveWaited)
  } catch (error) {
    console.log('The upload of balls failed', error)
  } finally {
    triggerForceUpdateForCreateBall()
  }
}

/** A record whose old form is on its way waits until that has ended: the old form might get there last. */
function sendableNow(balls: BallRecord[]) {
  const formUnderWay = sameRecordIn(ballsUnderWay())
  return balls.filter((ball) => isSameEntry(ball, formUnderWay(ball) ?? ball))
}

/** Gives the service's answer if it refuses the records. */
async function send(
  session: MatchSession,
  balls: BallRecord[],
  onSaved?: () => void,
): Promise<SaveBallsReply | undefined> {
  const device = session.device
  const clearActionsBeforeBall = !device.getDeletedBalls()?.length
  let isGivenUp = false
  const reply = await whileUnderWay(session, balls, (signal) => {
    signal.addEventListener('abort', () => (isGivenUp = true))
    const request = saveBallsThunk(
      { data: balls, clearActionsBeforeBall, signal },
      { sendFullResponseInFulfilledAction: true },
    )
    return session.dispatch(request)
  })
  if (!isGivenUp) tellWhetherBallsWait(session, reply)
  device.storeBallsInLocalStorage()

  const deletions = device.getDeletedBalls()
  if (deletions?.length) {
    void session.dispatch(deleteBallThunk({ data: deletions, deletionAfterNetworkRestore: true }))
  }

  if (isRefusalOfBalls(reply)) return reply

  if (!reply.errorCode) onSaved?.()
  if (reply.responseState) void session.loader.load()
  const changed = changedOnTheWay(session, balls, reply)
  if (changed.length) await upload(session, changed)
  return undefined
}

/** What the scorers of the matches were last told of balls that wait. */
const toldReasons = new WeakMap<MatchSession, string>()

/**
 * Without an answer the balls stay on the device, and also while the service takes none of the match: it may have been
 * deleted. The scorer hears it once until they are taken again: he could take a plain error for a lost ball and enter it a
 * second time. Offline the keypad tells him.
 */
function tellWhetherBallsWait(session: MatchSession, reply: SaveBallsReply) {
  // Who has to sign in again is told so.
  if (getState().login.isSessionExpired) return
  const isAnswered = Boolean(reply.errorCode) || reply.responseState !== undefined
  const isTaken = reply.responseState || isRefusalOfBalls(reply)
  const reason = isAnswered ? failureText(reply) : BALLS_WAIT
  if (isTaken) toldReasons.delete(session)
  else if (isScorerHere() && toldReasons.get(session) !== reason) {
    toldReasons.set(session, reason)
    if (otherMeta.isConnected) tellScorer(session, reason, t(isAnswered ? 'ERROR' : 'NO_INTERNET_CONNECTION'))
  }
}

const isRefusalOfBalls = ({ errorCode }: SaveBallsReply) => errorCode === 'IPE500'

const savedIds = ({ responseState, data }: SaveBallsReply) => (responseState && data) || {}

/** The service has these in a form that the scorer has corrected meanwhile. */
function changedOnTheWay(session: MatchSession, balls: BallRecord[], reply: SaveBallsReply) {
  const presentForm = sameRecordIn(allBalls(session.continueScoring.ballsData))
  return balls.filter(withClientId(Object.keys(savedIds(reply)))).flatMap((sent) => {
    const ball = presentForm(sent)
    return ball && !isSameEntry(ball, sent) ? [ball] : []
  })
}
