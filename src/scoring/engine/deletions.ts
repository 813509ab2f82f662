import { glDispatch } from '#/core/state/gl'

import { sameRecordIn } from './clientId'
import { OfflineController } from './OfflineController'
import { deleteBallThunk } from './requests'
import type { BallRecord, ClientId } from './stateTypes'
import type { MatchIds } from './storedMatch'

/** The records of each upload that has not ended, with the time when it began. */
const uploads = new Map<BallRecord[], number>()

/** A request without an answer may last for ever; after a minute it is taken for lost. */
const ARRIVES_WITHIN = 60_000

/** Finds a record that may still reach the service, in the form in which it was sent. */
export const formUnderWay = () =>
  sameRecordIn([...uploads].flatMap(([balls, start]) => (Date.now() - start < ARRIVES_WITHIN ? balls : [])))

export async function whileUploading<Reply>(balls: BallRecord[], send: () => Promise<Reply>) {
  uploads.set(balls, Date.now())
  try {
    return await send()
  } finally {
    uploads.delete(balls)
  }
}

/**
 * Tells the service of deletions. The device remembers each until it is confirmed. A record that was still on its way
 * may arrive after its deletion: it stays remembered, and is deleted again once its upload has ended.
 */
export function sendDeletions(
  match: MatchIds,
  request: Pick<Parameters<typeof deleteBallThunk>[0], 'data' | 'deletionAfterNetworkRestore'>,
) {
  const underWay = formUnderWay()
  const removeDeletedBalls = (confirmed: ClientId[]) =>
    new OfflineController(match).removeDeletedBalls(confirmed.filter((clientId) => !underWay({ clientId })))
  return glDispatch(deleteBallThunk({ ...request, clubId: match.clubId, offlineController: { removeDeletedBalls } }))
}
