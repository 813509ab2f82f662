import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { CricketController, OfflineController, type BallRecord } from '#/scoring/engine'

import { loadBalls } from './loadMatch'

/** What the device has of the match and the service doesn't. */

const device = new OfflineController()
const engine = new CricketController()

async function repeatDeletions() {
  const deletions = device.getDeletedBalls()
  if (deletions?.length) await engine.deleteBall(undefined, undefined, deletions)
}

/** Whether the service has the match as the scorer left it. */
export const isEverythingSaved = async () =>
  !device.getDeletedBalls()?.length && !(await device.getUnSavedBalls()).length

/** For the moment after which the service may take no more changes. True when it has got everything. */
export async function saveEverything() {
  await repeatDeletions()
  const balls = await device.getUnSavedBalls()
  if (balls.length) await engine.saveBallsInSever(balls)
  return isEverythingSaved()
}

/** Finds the balls that an earlier session has left behind, and deletes again what the service hasn't confirmed. */
export function findUnsavedBalls() {
  void repeatDeletions()
  return device.getUnSavedBalls()
}

/** Whatever the service doesn't take stays on the device and in the match. */
export async function saveUnsavedBalls(balls: BallRecord[]) {
  await engine.saveBallsInSever(balls)
  if (!(await device.getUnSavedBalls()).length) await loadBalls()
  triggerForceUpdateForCreateBall()
}

export async function discardUnsavedBalls(balls: BallRecord[]) {
  await device.deleteUnSavedBalls(balls.map(({ clientId }) => clientId))
  engine.calculateCurrentInningsData()
  engine.getClientIdFromBallsData()
  triggerForceUpdateForCreateBall()
}
