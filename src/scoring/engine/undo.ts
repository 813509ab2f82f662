import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { isComment, isDelivery, isLegalBall, isSuperOverBall } from './ballTypes'
import { withClientId } from './clientId'
import { correctBalls } from './enterBalls'
import { isPairCricket, isStartingRuns } from './formats/pairCricket'
import type { Tap } from './journal'
import { getUnsavedBalls, saveBallsInSever } from './outbox/sendBalls'
import { calculateCurrentInningsData } from './recompute/match'
import { latestRecord } from './recompute/place'
import { isOfSameTap } from './sameTap'
import { allBalls, inningsKey } from './scorebook'
import type { MatchSession } from './session'
import type { BallRecord, ClientId, ContinueScoringState } from './stateTypes'
import { dropRecords, takeOut, tellOfDeletion } from './takeOut'

/** Batters and a bowler who were chosen before the toss changed belong to the wrong side. */
export function takeBackWrongOpeners(session: MatchSession) {
  const { ballsData, liveMatchDetails } = session.continueScoring
  const { players1 = {}, players2 = {} } = liveMatchDetails
  const openers = ballsData.inning1Balls.filter((ball) => isComment(ball) && !isSuperOverBall(ball))
  const areWrong = openers.some(({ batsman }) => batsman in players2 && !(batsman in players1))
  if (!areWrong || ballsData.inning1Balls.some(isLegalBall)) return
  void dropRecords(
    session,
    openers.map(({ clientId }) => clientId),
  )
}

/** The choice of two batters and a bowler, which opens a match. */
const OPENING_RECORDS = 3

const isMatchComment = ({ ballRequestFrom }: BallRecord) => ballRequestFrom === 'matchLevelComment'
const playersChosen = ({ ballsData }: ContinueScoringState) =>
  ballsData.inning1Balls.filter((ball) => !isMatchComment(ball))

/** Whether the match has nothing yet but the choice of its first players, and comments. */
export const hasOnlyOpeners = (match: ContinueScoringState) => playersChosen(match).length <= OPENING_RECORDS

/** What opens a match stays: the toss and the pencils beside the names correct that. */
function opensMatch(session: MatchSession, clientIds: ClientId[]) {
  const records = playersChosen(session.continueScoring).filter((ball) => !isSuperOverBall(ball))
  const opening = isPairCricket(session)
    ? records.filter(isStartingRuns)
    : records.slice(0, OPENING_RECORDS).filter(isComment)
  return opening.some(withClientId(clientIds))
}

type Entry = Pick<Tap, 'written' | 'replaced'>

/** What the last tap has done, as far as the records tell. */
function lastInRecords(session: MatchSession): Entry | undefined {
  const latest = latestRecord(session)
  if (!latest) return undefined
  const balls = session.continueScoring.ballsData[inningsKey(latest.inningsNumber)]
  const last = balls.at(-1)!
  // A retirement stands in the record before it, or alone where that holds a dismissal.
  const { clientId, outMethod, ballType, comment } = last
  if (outMethod === 'rt' && (ballType !== 'No Count Ball' || comment)) {
    return { written: [], replaced: [{ clientId, outMethod: '', outPerson: 0 }] }
  }
  const first = balls.findLastIndex((ball, i) => !i || !isOfSameTap(session, balls[i - 1]!, ball))
  return { written: balls.slice(first).map((ball) => ball.clientId), replaced: [] }
}

/** The last tap. Another phone may have made it. */
function lastEntry(session: MatchSession) {
  const tap = session.journal.lastTap
  const told = lastInRecords(session)
  // It may have let a batter retire in a record that this one has written.
  const isOlder = tap && told?.replaced.some(withClientId(tap.written))
  const entry: Entry | undefined = tap && !isOlder ? tap : told
  return entry && !opensMatch(session, entry.written) ? entry : undefined
}

export const canUndo = (session: MatchSession) => Boolean(lastEntry(session))

/** Takes back the last tap, and nothing else. */
async function takeBack(session: MatchSession) {
  const entry = lastEntry(session)
  if (!entry) return

  const records = allBalls(session.continueScoring.ballsData)
  const written = records.filter(withClientId(entry.written))
  const changed = entry.replaced.flatMap((former) => {
    const ball = records.find(withClientId([former.clientId]))
    return ball ? [{ ...ball, ...former }] : []
  })
  if ('decided' in entry) session.journal.forget(entry as Tap)
  // What this phone has decided since another one's ball goes with it.
  else if (written.some(isDelivery)) session.journal.settle(() => ({}))
  correctBalls(session, changed)
  const clientIds = written.map(({ clientId }) => clientId)
  const deletion = {
    clientIds,
    ballInstance: written.flatMap((ball) => ball.ballInstance ?? []),
    inningsNumber: written[0]?.inningsNumber ?? session.continueScoring.currentInningsNumber,
  }
  const exchanges = [
    written.length ? takeOut(session, clientIds, deletion) : calculateCurrentInningsData(session),
    changed.length ? saveBallsInSever(session, getUnsavedBalls(session)) : undefined,
  ]
  triggerForceUpdateForCreateBall()
  await Promise.all(exchanges)
}

/**
 * Without arguments it takes back what the scorer did last. With client ids as the third argument it only tells the
 * service of deletions that the caller has made.
 */
export async function deleteBall(session: MatchSession, _ball?: unknown, _innings?: unknown, clientIds?: ClientId[]) {
  await (clientIds ? tellOfDeletion(session, clientIds) : takeBack(session))
}
