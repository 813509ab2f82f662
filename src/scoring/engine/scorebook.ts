import { safeToNumber } from '#/core/format'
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

const withTexts = (ball: BallRecord) => ({ ...ball, comment: ball.comment ?? '', outMethod: ball.outMethod ?? '' })

/** Innings and texts that are empty may be missing in what the service sends, and in what earlier versions have stored. */
export const withAllInnings = <Scorebook extends BallsData>(scorebook: Scorebook, read = withTexts): Scorebook => ({
  ...scorebook,
  ...Object.fromEntries(inningsKeys.map((key) => [key, (scorebook[key] ?? []).map(read)])),
})

const numbers = [
  'inningsNumber',
  'over',
  'ball',
  'runs',
  'batsman',
  'runner',
  'bowler',
  'outPerson',
  'wicketTaker1',
  'wicketTaker2',
] as const

/** A scorebook as the service sends it: numbers may be texts or missing, and a match without a ball may have none. */
export const scorebookSent = (scorebook?: Partial<BallsData>) =>
  withAllInnings({ ...emptyScorebook(), ...scorebook }, (ball) => {
    const record = withTexts(ball)
    for (const field of numbers) record[field] = safeToNumber(record[field])
    return record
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

/** A missing value, 0 and the empty text are one to the service, and so are a number and its digits. */
const isSameValue = (one: unknown, other: unknown) => one === other || String(one || '') === String(other || '')

/** In what a record tells the service something else than another form of it. That may hold more, as the service's own does. */
export const changedFields = (ball: BallRecord, other: BallRecord) =>
  (Object.keys(ball) as (keyof BallRecord)[]).filter(
    (field) => field !== 'isSaved' && field !== 'ballId' && !isSameValue(ball[field], other[field]),
  )

export const isSameEntry = (ball: BallRecord, other: BallRecord) => ball === other || !changedFields(ball, other).length

/** Adds records that another copy of the scorebook has on top, each behind the record that it follows there. */
export function withMissingBalls<Scorebook extends BallsData>(
  scorebook: Scorebook,
  copy: BallsData,
  isWanted: (ball: BallRecord) => boolean,
) {
  return mapInnings(scorebook, (balls, key) => {
    const presentForm = sameRecordIn(balls)
    const isMissing = (ball: BallRecord) => isWanted(ball) && !presentForm(ball)
    if (!copy[key].some(isMissing)) return balls

    const completed = [...balls]
    let place = 0
    for (const ball of copy[key]) {
      const present = presentForm(ball)
      if (present) place = completed.indexOf(present) + 1
      else if (isWanted(ball)) completed.splice(place++, 0, ball)
    }
    return completed
  })
}

/** Puts records into a copy of the scorebook in which their order doesn't matter, in the place of their older forms. */
export function withRecords(scorebook: BallsData, records: BallRecord[]) {
  const newForm = sameRecordIn(records)
  return mapInnings(scorebook, (balls, key) => [
    ...balls.filter((ball) => !newForm(ball)),
    ...records.filter(({ inningsNumber }) => inningsKey(inningsNumber) === key),
  ])
}

/**
 * Marks the records that the service acknowledged, by client id. One that has changed since it was sent is to be sent
 * again: the service may have its old form, even if it had the new one before.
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
    const sent = sentForm(ball)
    if (!sent) return ball
    const saved = savedForm(ball)
    const hasChanged = !isSameEntry(ball, sent)
    return saved || hasChanged ? { ...ball, isSaved: !hasChanged, ballId: saved?.ballId ?? ball.ballId } : ball
  }
  return mapInnings(scorebook, (balls) => (balls.some(sentForm) ? balls.map(marked) : balls))
}
