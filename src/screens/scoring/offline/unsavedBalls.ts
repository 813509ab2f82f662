import { setNoInternetInfo } from '#/core/state/appSlices'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { dispatch, getState } from '#/core/state/storeRef'
import { SCORER_CHANGED_FOR_THIS_GAME } from '#/core/strings'
import { t } from '#/i18n'
import { openScreen, screenInFront } from '#/navigation/navigate'
import {
  allAnswered,
  isAsLeft,
  isEverythingSaved,
  repeatDeletions,
  saveEverything,
  titleAbout,
  waitForAnswer,
  withClientId,
  type BallRecord,
  type MatchSession,
} from '#/scoring/engine'
import { closeScoring } from '#/screens/shared/matchCentre'

/** What the device has of the match and the service doesn't. */

/** What can't be done yet for balls that the service lacks. */
const refusals = {
  endMatch: { title: 'END_MATCH', message: 'CANNOT_END_MATCH_DUO_TO_UNSAVED_BALLS' },
  changeScorer: { title: 'CHANGE_SCORER', message: 'CANNOT_CHANGE_SCORER_DUE_TO_UNSAVED_BALLS' },
  endSession: { title: 'END_SCORING_SESSION', message: 'CANNOT_END_SCORING_SESSION_DUE_TO_UNSAVED_BALLS' },
} as const

/** Opened anew, the match has what others have entered, and asks whether the balls count that wait here. */
function openAnew(session: MatchSession) {
  closeScoring(session)
  openScreen('ScoringScreen', session.ids)
}

/**
 * Whoever scores a match next, or publishes it, needs all of its balls. Where some can't be sent, the scorer reads why he has
 * to wait; where others have gone on without them, he says first whether they count.
 */
export async function isReadyTo(aim: keyof typeof refusals, session: MatchSession) {
  const isInFront = screenInFront()
  const isReady = await saveEverything(session)
  const { isErrorModalOpen, error } = getState().error
  const { title, message } = refusals[aim]
  if (isReady === false && isInFront()) openAnew(session)
  // Who has read that the match has another scorer needn't try again.
  else if (!isReady && !(isErrorModalOpen && error === SCORER_CHANGED_FOR_THIS_GAME)) {
    dispatch(setNoInternetInfo({ show: true, title: titleAbout(session, t(title)), message: t(message) }))
  }
  return Boolean(isReady)
}

/**
 * The network is back, or the scorer. Others may have taken over meanwhile: the next ball would take all along that wait here.
 * True when they have.
 */
export async function askIfLeftBehind(session: MatchSession) {
  const isInFront = screenInFront()
  if (await isEverythingSaved(session)) return false
  const answer = isAsLeft(session)
  void waitForAnswer(session, answer)
  const isLeftBehind = (await answer) === false
  if (isLeftBehind && isInFront()) openAnew(session)
  return isLeftBehind
}

/** Finds the balls that an earlier session has left behind, and deletes again what the service hasn't confirmed. */
export async function findUnsavedBalls(session: MatchSession) {
  const isOld = withClientId((await session.device.getUnSavedBalls()).map(({ clientId }) => clientId))
  // What is on its way isn't left behind.
  await allAnswered(session)
  void repeatDeletions(session)
  return (await session.device.getUnSavedBalls()).filter(isOld)
}

/** Until the match has come, its scorer can't see whether others have entered them again: then he is asked once more. */
export async function saveUnsavedBalls(session: MatchSession, balls: BallRecord[]) {
  if (!session.loader.isComplete && (await askIfLeftBehind(session))) return
  await session.engine.saveWaitingBalls(balls)
}

/** The service may have got them all the same, so it is told. Nobody has to wait for that. */
export async function discardUnsavedBalls(session: MatchSession, balls: BallRecord[]) {
  await session.device.deleteUnSavedBalls(balls.map(({ clientId }) => clientId))
  void saveEverything(session)
  session.engine.calculateCurrentInningsData()
  session.engine.getClientIdFromBallsData()
  triggerForceUpdateForCreateBall()
}
