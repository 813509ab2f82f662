import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch, glUnwrapResult, shouldUseStoreForScoring } from '#/core/state/gl'
import { showError } from '#/core/state/showError'
import { SCORER_CHANGED, SCORER_CHANGED_FOR_THIS_GAME } from '#/core/strings'

import { isDismissal } from './ballTypes'
import { sameRecordIn, withClientId } from './clientId'
import { formUnderWay, sendDeletions, whileUploading } from './deletions'
import { correctBalls } from './enterBalls'
import { isPairCricket } from './formats/pairCricket'
import { ballsInPlay, setBallsData } from './liveScoringState'
import { OfflineController } from './OfflineController'
import { answeredInTime } from './patience'
import { calculateCurrentInningsData, changeThePast } from './recompute/match'
import { saveBallsThunk } from './requests'
import { allBalls, ballsToSend, isSameEntry, mapInnings, markSaved, withMissingBalls } from './scorebook'
import { getStoreData } from './storeData'
import type { BallRecord, BallsData, SaveBallsReply } from './stateTypes'
import type { MatchIds } from './storedMatch'
import { deleteBall } from './undo'

/** The records that go with the next upload. */
export const getUnsavedBalls = () => ballsToSend(new OfflineController().getSavedBalls())

/** A record whose old form is on its way waits until that has ended: the old form might get there last. */
function sendableNow(balls: BallRecord[]) {
  const underWay = formUnderWay()
  return balls.filter((ball) => isSameEntry(ball, underWay(ball) ?? ball))
}

/** Sends records to the service. What it doesn't acknowledge stays on the device and goes with the next upload. */
export const saveBallsInSever = (records: BallRecord[], onSaved?: () => void) =>
  answeredInTime(upload(records, onSaved))

async function upload(records: BallRecord[], onSaved?: () => void) {
  // The answer belongs to this match, even if the scorer has picked another one when it comes.
  const { clubId, matchId } = getStoreData().selectedFixtureDetails
  const match = { clubId, matchId }
  const device = new OfflineController(match)
  const before = getStoreData().ballsData
  try {
    correctBalls(records)
    const balls = sendableNow(records)
    if (!balls.length) return

    const clearActionsBeforeBall = !device.getDeletedBalls()?.length
    const request = saveBallsThunk(
      { ...match, data: balls, clearActionsBeforeBall },
      { sendFullResponseInFulfilledAction: true },
    )
    const reply = glUnwrapResult(await whileUploading(balls, () => glDispatch(request)))

    const deletions = device.getDeletedBalls()
    if (deletions?.length) void sendDeletions(match, { data: deletions, deletionAfterNetworkRestore: true })

    if (!isPicked(match)) return device.markSavedBalls(savedIds(reply), balls)
    settle(balls, reply, before, onSaved)
    const changed = changedOnTheWay(balls, reply)
    if (changed.length) await upload(changed)
  } catch (error) {
    console.log('The upload of balls failed', error)
  } finally {
    triggerForceUpdateForCreateBall()
  }
}

/** The service has these in a form that the scorer has corrected meanwhile. */
function changedOnTheWay(balls: BallRecord[], reply: SaveBallsReply) {
  const presentForm = sameRecordIn(allBalls(getStoreData().ballsData))
  return balls.filter(withClientId(Object.keys(savedIds(reply)))).flatMap((sent) => {
    const ball = presentForm(sent)
    return ball && !isSameEntry(ball, sent) ? [ball] : []
  })
}

const savedIds = ({ responseState, data }: SaveBallsReply) => (responseState && data) || {}

const isPicked = ({ clubId, matchId }: MatchIds) => {
  const picked = getStoreData().selectedFixtureDetails
  return String(picked.matchId) === String(matchId) && String(picked.clubId) === String(clubId)
}

function settle(balls: BallRecord[], reply: SaveBallsReply, before: BallsData, onSaved?: () => void) {
  const isRefused = reply.errorCode === 'IPE500'
  if (isRefused) changeThePast(() => dropCorrections(balls, before))
  else takeInStoredBalls(balls, reply)
  new OfflineController().storeBallsInLocalStorage()

  if (isRefused) {
    if (!shouldUseStoreForScoring()) showRefusal(reply)
    takeBackRefusedBall(balls)
  }
  if (!reply.errorCode) onSaved?.()
}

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

/** The service keeps its own form of a ball that it has: a refused one must not hold up the balls to come. */
function dropCorrections(balls: BallRecord[], before: BallsData) {
  const known = balls.filter(({ ballId }) => ballId).map(({ clientId, ballId }) => [clientId, ballId])
  const scorebook = markSaved(getStoreData().ballsData, Object.fromEntries(known), balls)
  const sentForm = sameRecordIn(balls)
  const savedForm = sameRecordIn(allBalls(before).filter(({ isSaved }) => isSaved))
  const asSaved = (ball: BallRecord) => (ball.isSaved && sentForm(ball) && savedForm(ball)) || ball
  glDispatch(setBallsData(mapInnings(scorebook, (innings) => innings.map(asSaved))))
}

function showRefusal({ rootCause }: SaveBallsReply) {
  if (rootCause === SCORER_CHANGED) showError(SCORER_CHANGED_FOR_THIS_GAME, SCORER_CHANGED)
  else showError('Invalid Input')
}

/**
 * The new ball goes, and with a wicket in pair cricket its penalty. A ball that the service has already stays, whatever
 * else of it was refused.
 */
function takeBackRefusedBall(balls: BallRecord[]) {
  const sentForm = sameRecordIn(balls)
  const isNew = (ball?: BallRecord) => ball && !ball.ballId && sentForm(ball)
  const [last, before] = ballsInPlay(getGlState().continueScoring).slice(-2).reverse()
  if (!isNew(last)) return

  void deleteBall()
  const isPenalty = before?.ballType === 'Remove Penalties' && isPairCricket() && isDismissal(last!)
  if (isPenalty && isNew(before)) void deleteBall()
}
