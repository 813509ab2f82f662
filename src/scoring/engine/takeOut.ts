import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { aboutBalls, ACTION_LOGS, addActionsBeforeBallSave } from './actionLog'
import { writeScorebook } from './enterBalls'
import { deleteBallThunk } from './outbox/sendDeletions'
import { waitForAnswer } from './outbox/waitForAnswer'
import type { BallDeletion } from './requests'
import { withoutBalls } from './scorebook'
import type { MatchSession } from './session'
import type { BallRecord, ClientId } from './stateTypes'
import { updateScoreboard } from './updateScoreboard'

/** The device remembers a deletion before it is sent, so that one made without a network reaches the service later. */
export function tellOfDeletion(session: MatchSession, clientIds: ClientId[], data: BallDeletion = clientIds) {
  addActionsBeforeBallSave(session, aboutBalls(ACTION_LOGS.DELETE_BALLS, session.clubId, clientIds))
  session.device.storeDeletedBall(clientIds)
  return waitForAnswer(session, session.dispatch(deleteBallThunk({ data })))
}

/** Takes records out of the match. */
export async function takeOut(session: MatchSession, clientIds: ClientId[], data?: BallDeletion) {
  const isTold = tellOfDeletion(session, clientIds, data)
  writeScorebook(session, withoutBalls(session.continueScoring.ballsData, clientIds))
  triggerForceUpdateForCreateBall()
  await isTold
  updateScoreboard(session)
  triggerForceUpdateForCreateBall()
}

/** Takes out any ball, also one that was bowled long ago. */
export const deletePastBall = (session: MatchSession, { clientId, ballInstance, inningsNumber }: BallRecord) =>
  takeOut(session, [clientId], {
    clientIds: [clientId],
    ballInstance: [ballInstance ?? 1],
    isDeleted: true,
    inningsNumber,
  })

/** Takes out records that are no ball of their own: a comment, a run-up that counts no more, players of the wrong side. */
export const dropRecords = (session: MatchSession, clientIds: ClientId[]) => takeOut(session, clientIds)
