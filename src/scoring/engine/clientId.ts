import { getClientId } from '#/core/cricketTables'

import type { ClientId } from './stateTypes'

/** A number while it holds every digit exactly, else the digits: from match 901 up an id is longer than a number can be. */
export function toClientId(digits: ClientId): ClientId {
  const number = Number(digits)
  return Number.isSafeInteger(number) ? number : String(digits)
}

/** The id that lies so many before or behind another one. */
export const shiftClientId = (clientId: ClientId, by: number) => toClientId(String(BigInt(clientId) + BigInt(by)))

interface Identified {
  clientId: ClientId
}

/** An id is the same whether it is a number or a text. */
export const isSameRecord = ({ clientId: one }: Identified, { clientId: other }: Identified) =>
  one === other || (typeof one !== typeof other && String(one) === String(other))

/** Ids count up with the time. */
export function isLater({ clientId }: Identified, other: Identified) {
  const [one, another] = [String(clientId), String(other.clientId)]
  return one.length === another.length ? one > another : one.length > another.length
}

/** Finds records in another copy of the scorebook. The latest one is asked for most: an index is only made for others. */
export function sameRecordIn<Ball extends Identified>(balls: Ball[]) {
  const latest = balls.at(-1)
  let byId: Map<string, Ball> | undefined
  return (ball: Identified) => {
    if (!latest || isSameRecord(ball, latest)) return latest
    if (balls.length > 1) byId ??= new Map(balls.map((other) => [String(other.clientId), other]))
    return byId?.get(String(ball.clientId))
  }
}

/** Tells the records with these ids. */
export function withClientId(clientIds: ClientId[]) {
  const known = sameRecordIn(clientIds.map((clientId) => ({ clientId: toClientId(clientId) })))
  return (ball: Identified) => Boolean(known(ball))
}

/** The first time with as many digits as an id has for it: a phone whose date is wrong may be before it. */
let lastTime = 10 ** 12

/**
 * Ids tell the order of the records: new ones come behind these, even if this phone's clock is behind the one that they
 * were made by.
 */
export function continueIds(clientIds: ClientId[]) {
  const times = clientIds.map((clientId) => Number(String(clientId).slice(-DIGITS_OF_TIME)))
  lastTime = times.reduce((latest, time) => Math.max(latest, time), lastTime)
}
const DIGITS_OF_TIME = 13

/**
 * The id of a new record. Records made within one millisecond get different ids, and the id just before each stays free
 * for a penalty that goes with the record. `count` keeps as many ids behind it free as well.
 */
export function newClientId(matchId: number | string | undefined, count = 0) {
  const time = Math.max(Date.now(), lastTime + 2)
  lastTime = time + count
  return toClientId(getClientId({ matchId, time }))
}
