import { inningsKeys } from '#/core/settings'

import { isDelivery } from '../ballTypes'
import { isLater } from '../clientId'
import { isTeamOneOut } from '../matchRules'
import { inningsKey } from '../scorebook'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord } from '../stateTypes'

/** Where play stands. The records tell, but for what the scorer has begun since the last ball. */

/** What is written down later says nothing about where play is. */
const isInPlay = ({ isNewBall }: BallRecord) => !isNewBall
const lastDelivery = (balls: BallRecord[]) => balls.findLast((ball) => isInPlay(ball) && isDelivery(ball))

const latestInAnyInnings = (session: MatchSession, find: (balls: BallRecord[]) => BallRecord | undefined) =>
  inningsKeys
    .map((key) => find(session.continueScoring.ballsData[key]))
    .reduce((latest, ball) => (!latest || (ball && isLater(ball, latest)) ? ball : latest), undefined)

export const latestDelivery = (session: MatchSession) => latestInAnyInnings(session, lastDelivery)
export const latestRecord = (session: MatchSession) => latestInAnyInnings(session, (balls) => balls.findLast(isInPlay))

/** The sides of "2X" bat in turns: whether team one has gone on since team two began. */
export function hasTeamOneGoneOn(session: MatchSession) {
  const { inning1Balls, inning2Balls } = getStoreData(session).ballsData
  const last = lastDelivery(inning1Balls)
  const begin = inning2Balls.find(isDelivery)
  return Boolean(last && begin && isLater(last, begin))
}

export function inningsInPlay(session: MatchSession) {
  const { ballsData, matchData } = getStoreData(session)
  const begun = session.journal.decided.begun?.inningsNumber
  const lastWithRecords = [4, 3, 2].find((number) => ballsData[inningsKey(number)].length) ?? 1
  if (matchData.seriesType !== '2X') return Math.max(begun ?? 1, lastWithRecords)
  // With team one all out, team two bats without being asked.
  if (isTeamOneOut(session.continueScoring)) return 2
  return begun ?? latestRecord(session)?.inningsNumber ?? 1
}
