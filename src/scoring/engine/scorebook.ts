import { inningsKeyObj, inningsKeys } from '#/core/settings'

import type { BallRecord, BallsData, ClientId, InningsKey, InningsNumber } from './stateTypes'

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

export const allBalls = (scorebook: BallsData) => inningsKeys.flatMap((key) => scorebook[key])

export const savedClientIds = (scorebook: BallsData) =>
  allBalls(scorebook)
    .filter(({ isSaved }) => isSaved)
    .map(({ clientId }) => clientId)

export function mapInnings<Scorebook extends BallsData>(
  scorebook: Scorebook,
  change: (balls: BallRecord[], key: InningsKey) => BallRecord[],
): Scorebook {
  const innings = Object.fromEntries(inningsKeys.map((key) => [key, change(scorebook[key], key)]))
  return { ...scorebook, ...innings }
}

/** Looks records up by their client ids, which are the same whether they are numbers or texts. */
export const byClientId = (balls: BallRecord[]) => new Map(balls.map((ball) => [String(ball.clientId), ball]))

export const clientIdSet = (clientIds: ClientId[]) => new Set(clientIds.map(String))

export function withoutBalls<Scorebook extends BallsData>(scorebook: Scorebook, clientIds: ClientId[]) {
  if (!clientIds.length) return scorebook
  const removed = clientIdSet(clientIds)
  return mapInnings(scorebook, (balls) => balls.filter(({ clientId }) => !removed.has(String(clientId))))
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
    if (!copy[key].some(isWanted)) return balls
    const present = byClientId(balls)
    const missing = new Map<string, BallRecord[]>([['', []]])
    let before = ''
    for (const ball of copy[key]) {
      if (present.has(String(ball.clientId))) missing.set((before = String(ball.clientId)), [])
      else if (isWanted(ball)) missing.get(before)!.push(ball)
    }
    return [...missing.get('')!, ...balls.flatMap((ball) => [ball, ...(missing.get(String(ball.clientId)) ?? [])])]
  })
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
  const sent = byClientId(sentBalls)
  const marked = (ball: BallRecord) => {
    const ballId = ballIds[String(ball.clientId)]
    if (ballId === undefined) return ball
    const sentForm = sent.get(String(ball.clientId))
    return { ...ball, isSaved: !sentForm || isSameEntry(ball, sentForm), ballId }
  }
  return mapInnings(scorebook, (balls) => balls.map(marked))
}
