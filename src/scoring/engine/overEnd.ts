import { safeToNumber } from '#/core/format'
import { getGlState } from '#/core/state/gl'

import { isDelivery, isLegalBall } from './ballTypes'
import { newClientId, shiftClientId } from './clientId'
import { enterBalls } from './enterBalls'
import { endsPair, isPairCricket } from './formats/pairCricket'
import { ballsInPlay, overInPlay } from './liveScoringState'
import { ballsToComplete, isLastOverBowled } from './matchRules'
import { newRecord } from './newRecord'
import { runningOver } from './runningOver'
import { getStoreData } from './storeData'
import { saveBallsInSever } from './outbox/sendBalls'

/** Completes the over under way with a filler for each ball that it lacks. */
export async function endOver() {
  const { actionsBeforeBall, ballsPerOver, selectedFixtureDetails } = getStoreData()
  const state = getGlState().continueScoring
  const lastSlot = runningOver(ballsInPlay(state)).findLast(isLegalBall)?.ball ?? 0
  const clientId = newClientId(selectedFixtureDetails.matchId, ballsPerOver)
  const fillers = Array.from({ length: ballsToComplete(state) }, (_, i) =>
    newRecord({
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
  if (!fillers.length) return
  enterBalls(fillers)
  await saveBallsInSever(fillers)
  await endPairIfDone()
}

/** Ends the over when it has had as many deliveries as the scorer allows, wides and no-balls included. */
export async function addMaxBallToCompleteOver() {
  const { currentRunningOver, maxBallsPerOver } = getStoreData()
  const deliveries = currentRunningOver.filter(isDelivery)
  if (deliveries.length === maxBallsPerOver) await endOver()
}

/** In pair cricket both batters leave after their last over. */
export async function endPairIfDone(onSaved?: () => void) {
  const { matchData } = getStoreData()
  const match = getGlState().continueScoring
  const balls = ballsInPlay(match)
  const last = balls.at(-1)
  const lastOver = balls.filter(({ over }) => over === last?.over)
  const isDone =
    isPairCricket() &&
    last &&
    isLegalBall(last) &&
    isLastOverBowled(match, balls) &&
    (last.over + 1) % safeToNumber(matchData.oversPerPair) === 0 &&
    // The next pair may complete an over that has lost a ball since.
    !lastOver.some(endsPair)
  if (!isDone) return

  const { over, ball, batsman, runner, bowler } = last
  const leave = [batsman, runner].map((outPerson) =>
    newRecord({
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
  enterBalls(leave)
  await saveBallsInSever(leave, onSaved)
}
