import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { aboutBalls, ACTION_LOGS, addActionsBeforeBallSave } from './actionLog'
import { isBatterComing } from './announcements'
import { isComment, isLegalBall, isRunupMark } from './ballTypes'
import { withClientId } from './clientId'
import { writeScorebook } from './enterBalls'
import { isStartingRuns } from './formats/pairCricket'
import { ballsInPlay, setBallsData, setIsBowlerRetired } from './liveScoringState'
import { deleteBallThunk } from './outbox/sendDeletions'
import { waitForAnswer } from './outbox/waitForAnswer'
import { calculateCurrentInningsData } from './recompute/match'
import { isJustBegun, setBegun, takeBackBegun } from './recompute/place'
import { withoutBalls } from './scorebook'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import type { BallRecord, ClientId } from './stateTypes'
import { updateScoreboard } from './updateScoreboard'

/** Remembers a deletion before it is sent, so that one made without a network reaches the service later. */
function recordDeletion(session: MatchSession, clientIds: ClientId[]) {
  addActionsBeforeBallSave(session, aboutBalls(ACTION_LOGS.DELETE_BALLS, session.clubId, clientIds))
  session.device.storeDeletedBall(clientIds)
}

/**
 * Without arguments it takes back the scorer's last entry. With client ids as the third argument it only tells the
 * service of deletions that the caller has made.
 */
export async function deleteBall(session: MatchSession, _ball?: unknown, _innings?: unknown, clientIds?: ClientId[]) {
  if (!clientIds) {
    session.dispatch(setIsBowlerRetired(false))
    return takeBack(session, lastEntry(ballsInPlay(session.continueScoring)))
  }

  recordDeletion(session, clientIds)
  await waitForAnswer(session, session.dispatch(deleteBallThunk({ data: clientIds })))
}

/** Takes any ball out of the match, also one that was bowled long ago. */
export async function deletePastBall(session: MatchSession, { clientId, ballInstance, inningsNumber }: BallRecord) {
  const { ballsData } = session.continueScoring
  const data = { clientIds: [clientId], ballInstance: [ballInstance ?? 1], isDeleted: true, inningsNumber }
  recordDeletion(session, [clientId])
  writeScorebook(session, withoutBalls(ballsData, [clientId]))
  calculateCurrentInningsData(session)
  await waitForAnswer(session, session.dispatch(deleteBallThunk({ data })))
  updateScoreboard(session)
  triggerForceUpdateForCreateBall()
}

/** Takes records out that are no ball of their own: a comment, a run-up that counts no more, players of the wrong side. */
export function dropRecords(session: MatchSession, clientIds: ClientId[]) {
  const deletion = deleteBall(session, undefined, undefined, clientIds)
  session.dispatch(setBallsData(withoutBalls(session.continueScoring.ballsData, clientIds)))
  calculateCurrentInningsData(session)
  return deletion
}

/** Takes a record out wherever it stands by now: the last one as an undo does. */
export function takeOut(session: MatchSession, ball: BallRecord) {
  const isLast = ballsInPlay(session.continueScoring)
    .slice(-1)
    .some(withClientId([ball.clientId]))
  return isLast ? deleteBall(session) : deletePastBall(session, ball)
}

/** The records at the end of a list, as long as they are of a kind. */
const trailing = (balls: BallRecord[], isOfKind: (ball: BallRecord) => boolean) =>
  balls.slice(balls.findLastIndex((ball) => !isOfKind(ball)) + 1)

/**
 * What the scorer entered last. The fillers of an over go together, and so do a run-up and what came of it. The runs that a
 * side starts with go with its innings: those of the first one stay.
 */
function lastEntry(balls: BallRecord[]) {
  const last = balls.at(-1)
  const before = balls.at(-2)
  if (last && isStartingRuns(last)) return last.inningsNumber === 1 ? [] : trailing(balls, isStartingRuns)
  if (last?.ballType === 'Bowler Count Ball') return trailing(balls, ({ ballType }) => ballType === last.ballType)
  if (last?.ballType === 'Bowler Run-up Stop') return trailing(balls, isRunupMark)
  const cameOfRunup =
    last &&
    before?.ballType === 'Bowler Run-up Start' &&
    before.over === last.over &&
    before.ball === last.ball &&
    last.ballType !== 'Bowler Run-up Start' &&
    !isBatterComing(last)
  return balls.slice(cameOfRunup ? -2 : -1)
}

async function takeBack(session: MatchSession, balls: BallRecord[]) {
  if (balls.length) {
    const { ballsData, inningsNumber } = getStoreData(session)
    const clientIds = balls.map(({ clientId }) => clientId)
    session.dispatch(setBallsData(withoutBalls(ballsData, clientIds)))
    recordDeletion(session, clientIds)
    takeBackBegun(session)
    calculateCurrentInningsData(session)

    const ballInstance = balls.flatMap((ball) => ball.ballInstance ?? [])
    const data = { clientIds, ballInstance, inningsNumber }
    await waitForAnswer(session, session.dispatch(deleteBallThunk({ data })))
    updateScoreboard(session)
  }
  triggerForceUpdateForCreateBall()
}

/** Takes back what the scorer has begun by mistake: an innings, a turn or a super over without any record. */
export function takeBackStart(session: MatchSession) {
  if (!isJustBegun(session)) return false
  setBegun(session)
  calculateCurrentInningsData(session)
  return true
}

/** Batters and a bowler who were chosen before the toss changed belong to the wrong side. */
export function takeBackWrongOpeners(session: MatchSession) {
  const { ballsData, liveMatchDetails } = session.continueScoring
  const { players1 = {}, players2 = {} } = liveMatchDetails
  const openers = ballsData.inning1Balls.filter(isComment)
  const areWrong = openers.some(({ batsman }) => batsman in players2 && !(batsman in players1))
  if (!areWrong || ballsData.inning1Balls.some(isLegalBall)) return
  void dropRecords(
    session,
    openers.map(({ clientId }) => clientId),
  )
}
