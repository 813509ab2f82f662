import { glDispatch } from '#/core/state/gl'

import { OfflineController } from './OfflineController'
import { deleteBallThunk } from './requests'
import { byClientId } from './scorebook'
import type { BallRecord, ClientId } from './stateTypes'
import type { MatchIds } from './storedMatch'

/** The records of each upload that is under way. */
const uploads = new Set<BallRecord[]>()

/** The records that may still reach the service, in the form in which they were sent. */
export const ballsUnderWay = () => byClientId([...uploads].flat())

export async function whileUploading<Reply>(balls: BallRecord[], send: () => Promise<Reply>) {
  uploads.add(balls)
  try {
    return await send()
  } finally {
    uploads.delete(balls)
  }
}

/**
 * Tells the service of deletions. The device remembers each until it is confirmed. A record that may still arrive after
 * its deletion stays remembered all the same, and is deleted again once its upload has ended.
 */
export function sendDeletions(
  match: MatchIds,
  request: Pick<Parameters<typeof deleteBallThunk>[0], 'data' | 'deletionAfterNetworkRestore'>,
) {
  const removeDeletedBalls = (confirmed: ClientId[]) => {
    const underWay = ballsUnderWay()
    new OfflineController(match).removeDeletedBalls(confirmed.filter((clientId) => !underWay.has(String(clientId))))
  }
  return glDispatch(deleteBallThunk({ ...request, clubId: match.clubId, offlineController: { removeDeletedBalls } }))
}
