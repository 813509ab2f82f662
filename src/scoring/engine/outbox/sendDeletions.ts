import { createGlAsyncThunk } from '#/core/state/gl'
import { DELETE_BALLS } from '#/core/strings'

import { aboutBalls, ACTION_LOGS, addActionsBeforeBallSave } from '../actionLog'
import { postDeletions, type BallDeletion } from '../requests'
import type { MatchIds } from '../savedBalls'
import type { MatchSession } from '../session'
import { removeDeletedBalls } from '../storedMatch'
import { isUnderWayNow } from './ballsUnderWay'

/**
 * Tells the service of deletions. The device remembers each until it is confirmed. A record that was still on its way may
 * arrive after its deletion: it stays remembered, and is deleted again once its upload has ended.
 */
export async function sendDeletions(match: MatchIds, data: BallDeletion) {
  const mayStillArrive = isUnderWayNow()
  const confirmed = await postDeletions(match.clubId, data)
  removeDeletedBalls(
    match,
    confirmed.filter((clientId) => !mayStillArrive({ clientId })),
  )
  return confirmed
}

/** The same for a match that is scored, whose action log tells of it. */
export const deleteBallThunk = createGlAsyncThunk(
  DELETE_BALLS,
  async (
    { data, deletionAfterNetworkRestore = false }: { data: BallDeletion; deletionAfterNetworkRestore?: boolean },
    session: MatchSession,
  ) => {
    const action = deletionAfterNetworkRestore
      ? 'DELETE_BALLS_IN_SERVER_AFTER_NETWORK_RESTORE'
      : 'DELETE_BALLS_IN_SERVER'
    for (const clientId of await sendDeletions(session, data)) {
      addActionsBeforeBallSave(session, aboutBalls(ACTION_LOGS[action], session.clubId, clientId))
    }
  },
)
