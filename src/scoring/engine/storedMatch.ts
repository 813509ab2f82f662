import { getStoredValueForKey, storeValueForKey } from '#/core/storage'

import { continueIds, sameRecordIn, withClientId } from './clientId'
import { readSavedBalls, type MatchIds } from './savedBalls'
import { allBalls, isUnsaved, mapInnings, withMissingBalls, withoutBalls } from './scorebook'
import type { BallsData, ClientId } from './stateTypes'

/** The deletions that the service has not confirmed, and what becomes of the match when it is loaded. */

export const deletedBallsKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}deleted-balls`

export const readDeletedBalls = (match: MatchIds) =>
  getStoredValueForKey<ClientId[]>(deletedBallsKey(match)) || undefined

export const writeDeletedBalls = (match: MatchIds, clientIds: ClientId[]) =>
  storeValueForKey(deletedBallsKey(match), JSON.stringify(clientIds))

/** Remembers deletions until the service confirms them. */
export function addDeletedBalls(match: MatchIds, clientIds: ClientId[]) {
  const deletions = [...(readDeletedBalls(match) ?? []), ...clientIds]
  const texts = deletions.map(String)
  writeDeletedBalls(
    match,
    deletions.filter((_, i) => texts.indexOf(texts[i]!) === i),
  )
}

/** Forgets deletions that the service has confirmed. */
export function removeDeletedBalls(match: MatchIds, clientIds: ClientId[]) {
  const isConfirmed = withClientId(clientIds)
  const waiting = (readDeletedBalls(match) ?? []).filter((clientId) => !isConfirmed({ clientId }))
  writeDeletedBalls(match, waiting)
}

/**
 * The scorebook after a load from the service. A record that the service has not got yet stays in it as the scorer left
 * it, and one that he deleted stays out. So does what he did since he asked: the answer may be older than that, and than
 * the end of a deletion. Without a reply the held records stay, or else those of the device.
 */
export function loadedScorebook(
  reply: BallsData | undefined | null,
  held: BallsData,
  match: MatchIds,
  asked: { held: BallsData; deleted?: ClientId[] },
): BallsData {
  const stored = readSavedBalls(match)
  const deleted = [...(asked.deleted ?? []), ...(readDeletedBalls(match) ?? [])]
  const known = [reply, held, stored].flatMap((scorebook) => (scorebook ? allBalls(scorebook) : []))
  continueIds([...deleted, ...known.map(({ clientId }) => clientId)])
  if (!reply) return withoutBalls(allBalls(held).length || !stored ? held : stored, deleted)

  const askedBalls = new Set(allBalls(asked.held))
  const heldIds = new Set(allBalls(held).map(({ clientId }) => String(clientId)))
  const undone = [...askedBalls].map(({ clientId }) => clientId).filter((clientId) => !heldIds.has(String(clientId)))
  const unsavedOnDevice = sameRecordIn(stored ? allBalls(stored).filter(isUnsaved) : [])
  const ownForm = sameRecordIn(
    allBalls(held).filter((ball) => !askedBalls.has(ball) || (isUnsaved(ball) && unsavedOnDevice(ball))),
  )
  const inOwnForm = mapInnings(reply, (balls) => balls.map((ball) => ownForm(ball) ?? ball))
  const complete = withMissingBalls(inOwnForm, held, (ball) => Boolean(ownForm(ball)))
  return withoutBalls(complete, [...undone, ...deleted])
}
