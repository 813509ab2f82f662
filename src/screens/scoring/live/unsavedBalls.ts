import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { CricketController, OfflineController, type BallRecord } from '#/scoring/engine'

import { loadBalls } from './loadMatch'

/** Records that an earlier session has left on the device. */

const device = new OfflineController()
const engine = new CricketController()

/** Finds them, and sends deletions again that the service hasn't confirmed. */
export async function findUnsavedBalls() {
  const deletions = device.getDeletedBalls()
  if (deletions?.length) void engine.deleteBall(undefined, undefined, deletions)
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
