import { setNoInternetInfo } from '#/core/state/appSlices'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { dispatch } from '#/core/state/storeRef'
import { getStoredValueForKey } from '#/core/storage'
import { LAST_SIGN_OUT } from '#/core/strings'
import { t } from '#/i18n'
import {
  allAnswered,
  repeatDeletions,
  saveEverything,
  timeOf,
  titleAbout,
  withClientId,
  type BallRecord,
  type MatchSession,
} from '#/scoring/engine'

/** What the device has of the match and the service doesn't. */

/** What can't be done yet for balls that the service lacks. */
const refusals = {
  endMatch: { title: 'END_MATCH', message: 'CANNOT_END_MATCH_DUO_TO_UNSAVED_BALLS' },
  changeScorer: { title: 'CHANGE_SCORER', message: 'CANNOT_CHANGE_SCORER_DUE_TO_UNSAVED_BALLS' },
  endSession: { title: 'END_SCORING_SESSION', message: 'CANNOT_END_SCORING_SESSION_DUE_TO_UNSAVED_BALLS' },
} as const

/**
 * Whoever scores a match next, or publishes it, needs all of its balls. Where some can't be sent, the scorer reads why he has
 * to wait.
 */
export async function isReadyTo(aim: keyof typeof refusals, session: MatchSession) {
  const isReady = await saveEverything(session)
  const { title, message } = refusals[aim]
  if (!isReady) dispatch(setNoInternetInfo({ show: true, title: titleAbout(session, t(title)), message: t(message) }))
  return isReady
}

/** Finds the balls that an earlier session has left behind, and deletes again what the service hasn't confirmed. */
export async function findUnsavedBalls(session: MatchSession) {
  const isOld = withClientId((await session.device.getUnSavedBalls()).map(({ clientId }) => clientId))
  // What is on its way isn't left behind.
  await allAnswered(session)
  void repeatDeletions(session)
  // What a user before has left is not for the next one to throw away: it goes with the next ball.
  const lastSignOut = Number(getStoredValueForKey(LAST_SIGN_OUT)) || 0
  return (await session.device.getUnSavedBalls()).filter((ball) => isOld(ball) && timeOf(ball.clientId) > lastSignOut)
}

/** The service may have got them all the same, so it is told. Nobody has to wait for that. */
export async function discardUnsavedBalls(session: MatchSession, balls: BallRecord[]) {
  await session.device.deleteUnSavedBalls(balls.map(({ clientId }) => clientId))
  void saveEverything(session)
  session.engine.calculateCurrentInningsData()
  session.engine.getClientIdFromBallsData()
  triggerForceUpdateForCreateBall()
}
