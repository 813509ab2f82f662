import { safeToNumber } from '#/core/format'

import { endsPair, isDelivery, isLegalBall } from './ballTypes'
import { newClientId, shiftClientId } from './clientId'
import { enterBalls } from './enterBalls'
import { isPairCricket } from './formats/pairCricket'
import { ballsInPlay, overInPlay } from './liveScoringState'
import { ballsToComplete, isLastOverBowled } from './matchRules'
import { newRecord } from './newRecord'
import { runningOver } from './runningOver'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import { getUnsavedBalls, saveBallsInSever } from './outbox/sendBalls'

/** Completes the over under way with a filler for each ball that it lacks. */
function completeOver(session: MatchSession) {
  const { actionsBeforeBall, ballsPerOver } = getStoreData(session)
  const state = session.continueScoring
  const lastSlot = runningOver(ballsInPlay(state)).findLast(isLegalBall)?.ball ?? 0
  const clientId = newClientId(session.matchId, ballsPerOver)
  const fillers = Array.from({ length: ballsToComplete(state) }, (_, i) =>
    newRecord(session, {
      ballType: 'Bowler Count Ball',
      ballRequestFrom: 'BowlerCountBallsApp',
      over: overInPlay(state),
      ball: lastSlot + 1 + i,
      ballInstance: 1,
      clientId: shiftClientId(clientId, 1 + i),
      actionsBeforeBall,
      direction: 'undefined;undefined;undefined',
    }),
  )
  if (fillers.length) enterBalls(session, fillers)
}

/** In pair cricket both batters leave after their last over. */
export function endPairIfDone(session: MatchSession) {
  const { matchData } = getStoreData(session)
  const match = session.continueScoring
  const balls = ballsInPlay(match)
  const last = balls.at(-1)
  const lastOver = balls.filter(({ over }) => over === last?.over)
  const isDone =
    isPairCricket(session) &&
    last &&
    isLegalBall(last) &&
    isLastOverBowled(match, balls) &&
    (last.over + 1) % safeToNumber(matchData.oversPerPair) === 0 &&
    // The next pair may complete an over that has lost a ball since.
    !lastOver.some(endsPair)
  if (!isDone) return

  const { over, ball, batsman, runner, bowler } = last
  const leave = [batsman, runner].map((outPerson) =>
    newRecord(session, {
      ballType: 'No Count Ball',
      ballRequestFrom: 'ScoringApp',
      outMethod: 'rto',
      outPerson,
      over,
      ball,
      batsman,
      runner,
      bowler,
      direction: '',
      pitchMap: '',
    }),
  )
  enterBalls(session, leave)
}

/** Ends the over when it has had as many deliveries as the scorer allows, wides and no-balls included. */
export function addMaxBallToCompleteOver(session: MatchSession) {
  const { currentRunningOver, maxBallsPerOver } = getStoreData(session)
  if (currentRunningOver.filter(isDelivery).length === maxBallsPerOver) completeOver(session)
}

export function endOver(session: MatchSession) {
  return session.journal.asTap(() => {
    // The ball that was allowed on top may not have been bowled.
    session.journal.settle(({ isPlusOneBallClicked, ...decided }) => decided)
    completeOver(session)
    endPairIfDone(session)
    return saveBallsInSever(session, getUnsavedBalls(session))
  })
}
