import { getStoredValueForKey, keyValueStore, storeValueForKey } from '#/core/storage'

import { sameRecordIn } from './clientId'
import { allBalls, isUnsaved, mapInnings, withMissingBalls, withoutBalls } from './scorebook'
import type { BallRecord, BallsData, ClientId, SavedBallsRecord } from './stateTypes'

/** What the device keeps of a match: its records, and the deletions that the service has not confirmed. */

export interface MatchIds {
  clubId?: number | string
  matchId?: number | string
}

export const savedBallsKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}save-balls`
export const deletedBallsKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}deleted-balls`

/** The match that was last read or written, beside its text: reading a whole match out of it again takes too long. */
let latest: { key: string; text: string; record: SavedBallsRecord } | undefined

export function readSavedBalls(match: MatchIds): SavedBallsRecord | undefined {
  const key = savedBallsKey(match)
  const text = keyValueStore.getString(key)
  if (!text) return undefined
  if (latest?.key !== key || latest.text !== text) {
    latest = { key, text, record: getStoredValueForKey(key) as SavedBallsRecord }
  }
  return latest.record
}

/**
 * What records and lists of them read like as JSON. To write a whole match out takes too long for every ball, and both are
 * replaced when they change.
 */
const texts = new WeakMap<object, string>()
function textOf<Part extends object>(part: Part, write: (part: Part) => string) {
  const text = texts.get(part) ?? write(part)
  texts.set(part, text)
  return text
}
const ballText = (ball: BallRecord) => textOf(ball, JSON.stringify)
const listText = (balls: BallRecord[]) => textOf(balls, () => `[${balls.map(ballText).join()}]`)

function matchText({ inning1Balls, inning2Balls, inning3Balls, inning4Balls, ...match }: SavedBallsRecord) {
  const innings = Object.entries({ inning1Balls, inning2Balls, inning3Balls, inning4Balls })
  const lists = innings.map(([key, balls]) => `"${key}":${listText(balls)}`)
  return `{${lists.join()},${JSON.stringify(match).slice(1)}`
}

export function writeSavedBalls(match: MatchIds, record: SavedBallsRecord) {
  const key = savedBallsKey(match)
  const text = matchText(record)
  storeValueForKey(key, text)
  latest = { key, text, record }
}

export const readDeletedBalls = (match: MatchIds) =>
  getStoredValueForKey<ClientId[]>(deletedBallsKey(match)) || undefined

export const writeDeletedBalls = (match: MatchIds, clientIds: ClientId[]) =>
  storeValueForKey(deletedBallsKey(match), JSON.stringify(clientIds))

/**
 * The scorebook after a load from the service. A record that the service has not got yet stays in it as the scorer left
 * it, and one that he deleted stays out. So does what he did since he `asked`: the answer may be older. Without a reply
 * the held records stay, or else those of the device.
 */
export function loadedScorebook(
  reply: BallsData | undefined | null,
  held: BallsData,
  match: MatchIds,
  asked = held,
): BallsData {
  const stored = readSavedBalls(match)
  if (!reply) return allBalls(held).length || !stored ? held : stored

  const askedBalls = new Set(allBalls(asked))
  const heldIds = new Set(allBalls(held).map(({ clientId }) => String(clientId)))
  const undone = [...askedBalls].map(({ clientId }) => clientId).filter((clientId) => !heldIds.has(String(clientId)))
  const unsavedOnDevice = sameRecordIn(stored ? allBalls(stored).filter(isUnsaved) : [])
  const ownForm = sameRecordIn(
    allBalls(held).filter((ball) => !askedBalls.has(ball) || (isUnsaved(ball) && unsavedOnDevice(ball))),
  )
  const known = mapInnings(reply, (balls) => balls.map((ball) => ownForm(ball) ?? ball))
  const complete = withMissingBalls(known, held, (ball) => Boolean(ownForm(ball)))
  return withoutBalls(complete, [...undone, ...(readDeletedBalls(match) ?? [])])
}
