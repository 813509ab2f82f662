import { inningsKeyObj, inningsKeys } from '#/core/settings'

import { sameRecordIn, toClientId, withClientId } from './clientId'
import { inOrder } from './order'
import type { BallRecord, BallsData, ClientId, InningsDataKey, InningsKey, InningsNumber } from './stateTypes'

/**
 * The scorebook of a match: the records of its innings. Lists and records are replaced, never changed in place, so that
 * a copy which somebody still holds stays as it was.
 */

export const emptyScorebook = (): BallsData => ({
  comments: [],
  inning1Balls: [],
  inning2Balls: [],
  inning3Balls: [],
  inning4Balls: [],
})

export const inningsKey = (inningsNumber: number): InningsKey => inningsKeyObj[inningsNumber as InningsNumber]

/** Where the totals of innings 1 to 4 stand. */
export const inningsDataKeys: InningsDataKey[] = [
  'firstInningsData',
  'secondInningsData',
  'thirdInningsData',
  'fourthInningsData',
]

export const allBalls = ({ inning1Balls, inning2Balls, inning3Balls, inning4Balls }: BallsData) =>
  inning1Balls.concat(inning2Balls, inning3Balls, inning4Balls)

export const savedClientIds = (scorebook: BallsData) =>
  allBalls(scorebook)
    .filter(({ isSaved }) => isSaved)
    .map(({ clientId }) => clientId)

export const isUnsaved = ({ isSaved }: BallRecord) => !isSaved

/** What an upload sends, the latest innings first. A record without the flag came from the service. */
export const ballsToSend = (scorebook?: BallsData) =>
  [...inningsKeys]
    .reverse()
    .flatMap((key) => scorebook?.[key] ?? [])
    .filter((ball) => ball.isSaved !== undefined && isUnsaved(ball))

/** Changes the innings. What becomes of a record may move another one that was written down later. */
export function mapInnings<Scorebook extends BallsData>(
  scorebook: Scorebook,
  change: (balls: BallRecord[], key: InningsKey) => BallRecord[],
): Scorebook {
  const innings = Object.fromEntries(inningsKeys.map((key) => [key, inOrder(change(scorebook[key], key))]))
  return { ...scorebook, ...innings }
}

export function withoutBalls<Scorebook extends BallsData>(scorebook: Scorebook, clientIds: ClientId[]) {
  if (!clientIds.length) return scorebook
  const isRemoved = withClientId(clientIds)
  return mapInnings(scorebook, (balls) => balls.filter((ball) => !isRemoved(ball)))
}

/** Whether two forms of a record tell the service the same. */
export const isSameEntry = (one: BallRecord, other: BallRecord) =>
  one === other ||
  JSON.stringify({ ...one, isSaved: true, ballId: 0 }) === JSON.stringify({ ...other, isSaved: true, ballId: 0 })

/** Adds records that another copy of the scorebook has on top, each behind the record that it follows there. */
export function withMissingBalls<Scorebook extends BallsData>(
  scorebook: Scorebook,
  copy: BallsData,
  isWanted: (ball: BallRecord) => boolean,
) {
  return mapInnings(scorebook, (balls, key) => {
    const isMissing = (ball: BallRecord) => isWanted(ball) && !sameRecordIn(balls)(ball)
    if (!copy[key].some(isMissing)) return balls

    const completed = [...balls]
    let place = 0
    for (const ball of copy[key]) {
      const present = sameRecordIn(balls)(ball)
      if (present) place = completed.indexOf(present) + 1
      else if (isWanted(ball)) completed.splice(place++, 0, ball)
    }
    return completed
  })
}

/** Puts records into a copy of the scorebook in which their order doesn't matter, in the place of their older forms. */
export function withRecords(scorebook: BallsData, records: BallRecord[]) {
  const copy = { ...scorebook }
  for (const ball of records) {
    const key = inningsKey(ball.inningsNumber)
    const older = sameRecordIn(copy[key])(ball)
    const others = older ? copy[key].filter((other) => other !== older) : copy[key]
    copy[key] = others.concat(ball)
  }
  return copy
}

/**
 * Marks the records that the service acknowledged, by client id. One that has changed since it was sent is to be sent
 * again: the service has its old form, even if the new one got there before.
 */
export function markSaved<Scorebook extends BallsData>(
  scorebook: Scorebook,
  ballIds: Record<string, number>,
  sentBalls: BallRecord[],
) {
  const sentForm = sameRecordIn(sentBalls)
  const savedBalls = Object.entries(ballIds).map(([id, ballId]) => ({ clientId: toClientId(id), ballId }))
  const savedForm = sameRecordIn(savedBalls)
  const marked = (ball: BallRecord) => {
    const saved = savedForm(ball)
    return saved ? { ...ball, isSaved: isSameEntry(ball, sentForm(ball) ?? ball), ballId: saved.ballId } : ball
  }
  return mapInnings(scorebook, (balls) => (savedBalls.some(sameRecordIn(balls)) ? balls.map(marked) : balls))
}
