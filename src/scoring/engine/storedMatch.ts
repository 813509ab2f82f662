import { getStoredValueForKey, removeStoredValue, storeValueForKey } from '#/core/storage'

import { continueIds, isSameRecord, sameRecordIn, withClientId } from './clientId'
import { readSavedBalls, type MatchIds } from './savedBalls'
import {
  allBalls,
  changedFields,
  emptyScorebook,
  isSameEntry,
  isUnsaved,
  mapInnings,
  withMissingBalls,
  withoutBalls,
} from './scorebook'
import type { BallRecord, BallsData, ClientId } from './stateTypes'

/**
 * What the device knows of a match's records, and what becomes of them when the match is loaded. A record that the scorer
 * has undone stays undone, however late it gets to the service: its deletion waits here until it is confirmed, and is
 * remembered after that.
 */

export const deletedBallsKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}deleted-balls`
const undoneBallsKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}undone-balls`

const readIds = (key: string) => getStoredValueForKey<ClientId[]>(key) || undefined
const addIds = (key: string, clientIds: ClientId[]) => {
  const ids = [...(readIds(key) ?? []), ...clientIds]
  const texts = ids.map(String)
  storeValueForKey(key, JSON.stringify(ids.filter((_, i) => texts.indexOf(texts[i]!) === i)))
}

/** The deletions that the service has not confirmed. */
export const readDeletedBalls = (match: MatchIds) => readIds(deletedBallsKey(match))

/** All that was undone. */
export const undoneBalls = (match: MatchIds) => [
  ...(readIds(undoneBallsKey(match)) ?? []),
  ...(readDeletedBalls(match) ?? []),
]

/** Remembers deletions until the service confirms them. */
export const addDeletedBalls = (match: MatchIds, clientIds: ClientId[]) => addIds(deletedBallsKey(match), clientIds)

/** The service has confirmed deletions: they needn't be sent any more. */
export function removeDeletedBalls(match: MatchIds, clientIds: ClientId[]) {
  if (!clientIds.length) return
  addIds(undoneBallsKey(match), clientIds)
  const isConfirmed = withClientId(clientIds)
  const waiting = (readDeletedBalls(match) ?? []).filter((clientId) => !isConfirmed({ clientId }))
  storeValueForKey(deletedBallsKey(match), JSON.stringify(waiting))
}

/** Of records that the service has, or may have, it is to delete those that were undone. */
export function deleteAgain(match: MatchIds, balls: BallRecord[]) {
  const undone = balls.filter(withClientId(undoneBalls(match)))
  if (undone.length) {
    addDeletedBalls(
      match,
      undone.map(({ clientId }) => clientId),
    )
  }
}

/** What was changed about a record, as it was before. */
export type FormerFields = Pick<BallRecord, 'clientId'> & Partial<BallRecord>

export function formerFields(old: BallRecord, now: BallRecord): FormerFields | undefined {
  const fields = changedFields(now, old)
  if (!fields.length) return undefined
  return { ...Object.fromEntries(fields.map((field) => [field, old[field] ?? null])), clientId: old.clientId }
}

const replacedKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}replaced`
const readReplaced = (match: MatchIds) => getStoredValueForKey<FormerFields[]>(replacedKey(match)) || []

/** Remembers what the scorer corrects: the old form may be on its way yet, even from an app that was closed since. */
export function rememberReplaced(match: MatchIds, before: BallsData, now: BallsData) {
  const present = new Set(allBalls(now))
  const changed = allBalls(before).filter((ball) => !present.has(ball))
  const presentForm = sameRecordIn(changed.length ? [...present] : [])
  const replaced = changed.flatMap((old) => formerFields(old, presentForm(old) ?? old) ?? [])
  if (replaced.length) storeValueForKey(replacedKey(match), JSON.stringify([...readReplaced(match), ...replaced]))
}

/** The former forms guard the device's copy of the records, and go with it. */
export const forgetReplaced = (match: MatchIds) => removeStoredValue(replacedKey(match))

/** Tells the forms that records had here before. Who puts one back elsewhere leaves another action log in it. */
function hadForm(match: MatchIds) {
  const replaced = readReplaced(match)
  return (ball: BallRecord, other: BallRecord) => {
    let form = ball
    return replaced
      .filter((old) => isSameRecord(old, ball))
      .reverse()
      .some((old) => isSameEntry((form = { ...form, ...old }), other))
  }
}

/** The match as the device has it. */
export function storedScorebook(match: MatchIds): BallsData {
  const undone = undoneBalls(match)
  const stored = readSavedBalls(match) ?? emptyScorebook()
  continueIds([...undone, ...allBalls(stored).map(({ clientId }) => clientId)])
  return withoutBalls(stored, undone)
}

/**
 * The scorebook after a load from the service. What it has is saved. What it hasn't got yet, or has in a form that was
 * replaced, stays as the scorer left it, and so does what he did since the scorebook was as `asked`: the answer may be older.
 */
export function loadedScorebook(reply: BallsData, held: BallsData, asked: BallsData, match: MatchIds): BallsData {
  continueIds(allBalls(reply).map(({ clientId }) => clientId))
  const atService = sameRecordIn(allBalls(reply))
  const askedBalls = new Set(allBalls(asked))
  const wasLike = hadForm(match)
  const ownForms = allBalls(held).flatMap((ball) => {
    const saved = atService(ball)
    if (!saved) return isUnsaved(ball) || !askedBalls.has(ball) ? [ball] : []
    if (isSameEntry(ball, saved)) return []
    if (isUnsaved(ball) || wasLike(ball, saved)) return [{ ...ball, isSaved: false, ballId: saved.ballId }]
    return askedBalls.has(ball) ? [] : [ball]
  })
  const ownForm = sameRecordIn(ownForms)
  const inOwnForm = mapInnings(reply, (balls) =>
    balls.map((ball) => ownForm(ball) ?? (isUnsaved(ball) ? { ...ball, isSaved: true } : ball)),
  )
  const complete = withMissingBalls(inOwnForm, held, (ball) => Boolean(ownForm(ball)))
  return withoutBalls(complete, undoneBalls(match))
}
