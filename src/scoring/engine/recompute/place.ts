import { inningsKeys } from '#/core/settings'

import { isDelivery, isSuperOverBall } from '../ballTypes'
import { isLater } from '../clientId'
import { storeBluetoothActions } from '../options'
import { inningsKey } from '../scorebook'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord, Begun, ClientId } from '../stateTypes'

/**
 * Where play stands. The records tell, but for what the scorer has begun when nobody has batted in it yet: an innings, a turn
 * of "2X" or a super over. That is kept with the last record of that time.
 */

/** What is written down later says nothing about where play is. */
const isInPlay = ({ isNewBall }: BallRecord) => !isNewBall
const lastDelivery = (balls: BallRecord[]) => balls.findLast((ball) => isInPlay(ball) && isDelivery(ball))

const latestOf = (balls: (BallRecord | undefined)[]) =>
  balls.reduce((latest, ball) => (!latest || (ball && isLater(ball, latest)) ? ball : latest), undefined)

const inEachInnings = <Found>(session: MatchSession, find: (balls: BallRecord[]) => Found) =>
  inningsKeys.map((key) => find(getStoreData(session).ballsData[key]))

export const latestDelivery = (session: MatchSession) => latestOf(inEachInnings(session, lastDelivery))

const latestRecord = (session: MatchSession) => latestOf(inEachInnings(session, (balls) => balls.findLast(isInPlay)))

export const setBegun = (session: MatchSession, begun?: Omit<Begun, 'after'>) =>
  storeBluetoothActions(session, { begun: begun && { ...begun, after: latestRecord(session)?.clientId ?? 0 } })

const isAfter = (ball: BallRecord | undefined, clientId: ClientId) => Boolean(ball && isLater(ball, { clientId }))

/** What the scorer has begun last. Balls that come late may tell that play has gone on elsewhere. */
export function begunNow(session: MatchSession) {
  const { begun } = session.actions.actionsData
  if (!begun) return undefined
  const isElsewhere = (ball: BallRecord) =>
    ball.inningsNumber !== begun.inningsNumber || isSuperOverBall(ball) !== (begun.superOver !== undefined)
  const hasGoneOn = inEachInnings(session, lastDelivery).some(
    (ball) => isAfter(ball, begun.after) && isElsewhere(ball!),
  )
  return hasGoneOn ? undefined : begun
}

/** Whether nothing has been written down in it yet. */
export function isJustBegun(session: MatchSession) {
  const begun = begunNow(session)
  return Boolean(begun) && !isAfter(latestRecord(session), begun!.after)
}

/** An undo also takes back what was begun, unless a ball has been bowled in it. */
export function takeBackBegun(session: MatchSession) {
  const { begun } = session.actions.actionsData
  if (begun && !isAfter(latestDelivery(session), begun.after)) setBegun(session)
}

/** The sides of "2X" bat in turns: whether team one has gone on since team two began, and whether it is at bat again. */
export function turnOfTeamOne(session: MatchSession) {
  const { inning1Balls, inning2Balls } = getStoreData(session).ballsData
  const last = lastDelivery(inning1Balls)
  const isBehind = (ball?: BallRecord) => Boolean(ball) && isAfter(last, ball!.clientId)
  return { hasGoneOn: isBehind(inning2Balls.find(isDelivery)), isAtBat: isBehind(lastDelivery(inning2Balls)) }
}

export function inningsInPlay(session: MatchSession) {
  const { ballsData, matchData } = getStoreData(session)
  const begun = begunNow(session)?.inningsNumber
  const lastWithRecords = [4, 3, 2].find((number) => ballsData[inningsKey(number)].length) ?? 1
  if (matchData.seriesType !== '2X') return Math.max(begun ?? 1, lastWithRecords)
  return begun ?? (turnOfTeamOne(session).isAtBat ? 1 : lastWithRecords)
}
