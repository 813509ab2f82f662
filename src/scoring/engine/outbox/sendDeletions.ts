import { glDispatch } from '#/core/state/gl'

import { withClientId } from '../clientId'
import { OfflineController } from '../OfflineController'
import { deleteBallThunk } from '../requests'
import type { ClientId } from '../stateTypes'
import type { MatchIds } from '../savedBalls'
import { ballsUnderWay } from './ballsUnderWay'

/**
 * Tells the service of deletions. The device remembers each until it is confirmed. A record that was still on its way
 * may arrive after its deletion: it stays remembered, and is deleted again once its upload has ended.
 */
export function sendDeletions(
  match: MatchIds,
  request: Pick<Parameters<typeof deleteBallThunk>[0], 'data' | 'deletionAfterNetworkRestore'>,
) {
  const mayStillArrive = withClientId(ballsUnderWay().map(({ clientId }) => clientId))
  const removeDeletedBalls = (confirmed: ClientId[]) =>
    new OfflineController(match).removeDeletedBalls(confirmed.filter((clientId) => !mayStillArrive({ clientId })))
  return glDispatch(deleteBallThunk({ ...request, clubId: match.clubId, offlineController: { removeDeletedBalls } }))
}
