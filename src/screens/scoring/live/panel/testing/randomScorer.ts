import { ALL_OVERS, CURRENT_OVER, SELECT_BATTER, SELECT_BOWLER, SELECT_RUNNER } from '#/core/strings'
import { startSuperOver } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import {
  atCrease,
  bowling,
  engine,
  match,
  play,
  restart,
  session,
  type newMatch,
} from '#/scoring/engine/testing/scorer'

import { offeredPlayers } from '../../offeredPlayers'
import type { PlayerRole } from '../../playerRoles'
import { bringInPlayer } from '../bringInPlayer'
import { answerFollowOn, mayFollowOn, startNextInnings } from '../innings'
import { nextPanel, type Panel } from '../nextPanel'
import { undo } from '../undo'

/** A scorer who plays random matches by whatever the screen offers, and what others like him need too. */

/** `MATCHES` plays more of them, `SEED` others. */
export const matchesToPlay = (usual: number, inSoak = 300) =>
  Number(process.env.MATCHES ?? (process.env.SOAK ? inSoak : usual))
export const firstSeed = Number(process.env.SEED ?? 1)

/** Random numbers from 0 up to 1. The same seed gives the same ones (mulberry32). */
export function seeded(seed: number) {
  let state = seed
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
}

const pairs = { oversPerPair: '1', startingScore: '20', runsLostPerWicket: '5', runsGainPerWicket: '3' }
export const formats: [string, Parameters<typeof newMatch>[0]][] = [
  ['limited overs', { overs: 2 }],
  ['a target set for rain', { overs: 3, isDls: true, t2RevisedOvers: 2, t2Target: 20 }],
  ['"100b"', { seriesType: '100b', overs: 2 }],
  ['pair cricket', { seriesType: 'PairCricket', overs: 4, size: 8, ...pairs }],
  ['"2X"', { seriesType: '2X', overs: 2, size: 5 }],
  ['"Test"', { seriesType: 'Test', overs: 0, size: 4 }],
]

/** The panels that wait for nothing but the next turn. */
export const nextTurns = {
  startSecondInnings: () => engine.onClickStartNextInnings({ inningsNumber: 2 }),
  continueFirstInnings: () => engine.onPressContinueFirstInnings(),
  continueSecondInnings: () => engine.onPressContinueSecondInnings(),
}

/** Begins the next innings. Where a follow-on may be asked for, the service knows the answer at once. */
export function beginNextInnings(isFollowOn: boolean) {
  if (!mayFollowOn(session())) return startNextInnings(session())
  service.match = { ...service.match, isFollowon: Number(isFollowOn) }
  answerFollowOn(session(), isFollowOn)
}

export type Draw = <Option>(...options: Option[]) => Option

const whatTheScorerSees = () => {
  const { striker, nonStriker, bowler, allInningsData, battingTeamName } = match()
  const panel = nextPanel(session())
  return {
    panel,
    batters: [striker, nonStriker].map(atCrease),
    bowler: bowling(bowler),
    allInningsData,
    battingTeamName,
  }
}

/** The app is closed and opened again. */
async function restartInPlay() {
  const before = whatTheScorerSees()
  await restart()
  expect(whatTheScorerSees()).toEqual(before)
}

/** Makes the next move of the match. False when it is over. */
export function randomScorer(draw: Draw) {
  const choose = (role: PlayerRole) => async () => {
    const player = draw(...offeredPlayers(session(), role))
    await bringInPlayer(session(), role, player, async () => draw(true, false))
  }
  const enterBall = async () => {
    const { striker, nonStriker } = match()
    const runs = draw('G0', 'G0', 'G1', 'G2', 'G4', 'Wd1', 'NbB5', 'By1', 'Plus5')
    const wicket = draw(
      `G0(b ${striker.id})`,
      `G1(ro ${nonStriker.id})`,
      `Wd1(st ${striker.id})`,
      `No0(mk ${nonStriker.id})`,
    )
    await play(draw(runs, runs, runs, runs, wicket))
    if (draw(true, false, false)) await restartInPlay()
  }
  const replace = (role: PlayerRole) => async () => {
    const player = draw(undefined, ...offeredPlayers(session(), role))
    if (!player) return
    const change = { newPlayerId: Number(player.id), playerRole: role, selectedOver: draw(CURRENT_OVER, ALL_OVERS) }
    await (role === SELECT_BOWLER ? engine.editBowlerAndPrevBowler(change) : engine.editStrikerAndNonStriker(change))
    await restartInPlay()
  }
  const swapEnds = async () => {
    engine.swapEnds()
    await restartInPlay()
  }
  const changeSomething = () =>
    draw(
      undo,
      undo,
      engine.endOver,
      swapEnds,
      replace(SELECT_BATTER),
      replace(SELECT_RUNNER),
      replace(SELECT_BOWLER),
    )(session())
  const moves: Record<Exclude<Panel, 'endMatch'>, () => unknown> = {
    selectBatter: choose(SELECT_BATTER),
    selectRunner: choose(SELECT_RUNNER),
    selectBowler: choose(SELECT_BOWLER),
    overEnd: choose(SELECT_BOWLER),
    keypad: () => (draw(true, ...Array<boolean>(11).fill(false)) ? changeSomething() : enterBall()),
    innings: () => beginNextInnings(draw(true, false)),
    superOver: () => startSuperOver(session(), draw(1, 2)),
    ...nextTurns,
  }
  return async () => {
    const panel = nextPanel(session())
    if (panel === 'endMatch') return false
    await moves[panel]()
    return true
  }
}
