import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { otherMeta } from '#/core/state/appSlices'
import { glDispatch, glUnwrapResult } from '#/core/state/gl'
import { showError } from '#/core/state/showError'
import { BALLS_WAIT } from '#/core/strings'
import { t } from '#/i18n'

import { sameRecordIn, withClientId } from '../clientId'
import { correctBalls } from '../enterBalls'
import { setBallsData } from '../liveScoringState'
import { OfflineController } from '../OfflineController'
import { calculateCurrentInningsData } from '../recompute/match'
import { saveBallsThunk } from '../requests'
import { isPickedMatch } from '../requestsSlice'
import { allBalls, ballsToSend, isSameEntry, markSaved, withMissingBalls } from '../scorebook'
import { getStoreData } from '../storeData'
import type { BallRecord, SaveBallsReply } from '../stateTypes'
import { ballsUnderWay, whileUnderWay } from './ballsUnderWay'
import { sendDeletions } from './sendDeletions'
import { takeBackRefused } from './takeBackRefused'
import { waitForAnswer } from './waitForAnswer'

/**
 * The outbox is the device's copy of the match: a record waits in it until the service has acknowledged it, a deletion
 * until it is confirmed. Whatever waits goes with the next ball, or when the match or the scoring session ends.
 */

/** The records that go with the next upload. */
export const getUnsavedBalls = () => ballsToSend(new OfflineController().getSavedBalls())

/** Sends records to the service. What it doesn't acknowledge stays on the device and goes with the next upload. */
export const saveBallsInSever = (records: BallRecord[], onSaved?: () => void) => waitForAnswer(upload(records, onSaved))

async function upload(records: BallRecord[], onSaved?: () => void) {
  try {
    correctBalls(records)
    const balls = sendableNow(records)
    if (!balls.length) return

    const refusal = await send(balls, onSaved)
    if (refusal) await takeBackRefused(balls, refusal, send)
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
async function send(balls: BallRecord[], onSaved?: () => void): Promise<SaveBallsReply | undefined> {
  // The answer belongs to this match, even if the scorer has picked another one when it comes.
  const { clubId, matchId } = getStoreData().selectedFixtureDetails
  const match = { clubId, matchId }
  const device = new OfflineController(match)
  const clearActionsBeforeBall = !device.getDeletedBalls()?.length
  const request = saveBallsThunk(
    { ...match, data: balls, clearActionsBeforeBall },
    { sendFullResponseInFulfilledAction: true },
  )
  const reply = glUnwrapResult(await whileUnderWay(balls, () => glDispatch(request)))
  tellWhetherBallsWait(reply)

  const deletions = device.getDeletedBalls()
  if (deletions?.length) void sendDeletions(match, { data: deletions, deletionAfterNetworkRestore: true })

  if (!isPickedMatch(match)) {
    device.markSavedBalls(savedIds(reply), balls)
    return undefined
  }
  const isRefused = reply.errorCode === 'IPE500'
  if (!isRefused) takeInStoredBalls(balls, reply)
  device.storeBallsInLocalStorage()
  if (isRefused) return reply

  if (!reply.errorCode) onSaved?.()
  const changed = changedOnTheWay(balls, reply)
  if (changed.length) await upload(changed)
  return undefined
}

let isToldOfWaiting = false

/**
 * Without an answer the balls stay on the device. The scorer hears it once until the service answers again: he could take
 * a plain error for a lost ball and enter it a second time. Offline the keypad tells him.
 */
function tellWhetherBallsWait(reply: SaveBallsReply) {
  const isAnswered = Boolean(reply.errorCode) || reply.responseState !== undefined
  if (!isAnswered && !isToldOfWaiting && otherMeta.isConnected) showError(BALLS_WAIT, t('NO_INTERNET_CONNECTION'))
  isToldOfWaiting = !isAnswered
}

const savedIds = ({ responseState, data }: SaveBallsReply) => (responseState && data) || {}

/** Records that only the device had, from before the match was opened, are part of it now. */
function takeInStoredBalls(balls: BallRecord[], reply: SaveBallsReply) {
  const { ballsData } = getStoreData()
  const stored = new OfflineController().getSavedBalls()
  const presentForm = sameRecordIn(allBalls(ballsData))
  const missing = balls.filter((ball) => !presentForm(ball))
  if (!stored || !missing.length) return

  const complete = withMissingBalls(ballsData, stored, withClientId(missing.map(({ clientId }) => clientId)))
  if (allBalls(complete).length === allBalls(ballsData).length) return

  glDispatch(setBallsData(markSaved(complete, savedIds(reply), balls)))
  calculateCurrentInningsData()
}

/** The service has these in a form that the scorer has corrected meanwhile. */
function changedOnTheWay(balls: BallRecord[], reply: SaveBallsReply) {
  const presentForm = sameRecordIn(allBalls(getStoreData().ballsData))
  return balls.filter(withClientId(Object.keys(savedIds(reply)))).flatMap((sent) => {
    const ball = presentForm(sent)
    return ball && !isSameEntry(ball, sent) ? [ball] : []
  })
}
