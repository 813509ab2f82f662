import { safeToNumber } from '#/core/format'
import { getGlState } from '#/core/state/gl'

import { isLegalBall, isRunupMark } from './ballTypes'
import { newClientId, shiftClientId } from './clientId'
import { enterBalls } from './enterBalls'
import { endsPair, isPairCricket } from './formats/pairCricket'
import { ballsInPlay, overInPlay } from './liveScoringState'
import { newRecord } from './newRecord'
import { runningOver } from './runningOver'
import { getStoreData } from './storeData'
import type { BallType } from './stateTypes'
import { saveBallsInSever } from './outbox/sendBalls'

/** Completes the over under way with a filler for each ball that it lacks. */
export async function endOver() {
  const { actionsBeforeBall, ballsPerOver, selectedFixtureDetails } = getStoreData()
  const state = getGlState().continueScoring
  // An over from which a ball was deleted lacks one more than its last number tells.
  const legalBalls = runningOver(ballsInPlay(state)).filter(isLegalBall)
  const lastSlot = legalBalls.at(-1)?.ball ?? 0
  const clientId = newClientId(selectedFixtureDetails.matchId, ballsPerOver)
  const fillers = Array.from({ length: Math.max(0, ballsPerOver - legalBalls.length) }, (_, i) =>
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

/** No deliveries, so they don't count towards the cap. */
const uncapped: BallType[] = ['Add Penalties', 'Remove Penalties', 'No Count Ball']

/** Ends the over when it has had as many deliveries as the scorer allows, wides and no-balls included. */
export async function addMaxBallToCompleteOver() {
  const { currentRunningOver, ballsPerOver, maxBallsPerOver } = getStoreData()
  const deliveries = currentRunningOver.filter((ball) => !isRunupMark(ball) && !uncapped.includes(ball.ballType))
  const isShort = currentRunningOver.filter(isLegalBall).length < ballsPerOver
  if (isShort && deliveries.length === maxBallsPerOver) await endOver()
}

/** In pair cricket both batters leave after their last over. */
export async function endPairIfDone(onSaved?: () => void) {
  const { ballsPerOver, matchData } = getStoreData()
  const balls = ballsInPlay(getGlState().continueScoring)
  const last = balls.at(-1)
  const lastOver = balls.filter(({ over }) => over === last?.over)
  const isDone =
    isPairCricket() &&
    last &&
    isLegalBall(last) &&
    lastOver.filter(isLegalBall).length === ballsPerOver &&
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
