import fc from 'fast-check'

import { CURRENT_BALL } from '#/core/strings'
import {
  deletePastBall,
  overInPlay,
  storeBluetoothActions,
  type BallRecord,
  type BallsData,
  type BallType,
} from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { device, engine, match, newMatch, play, restart, session } from '#/scoring/engine/testing/scorer'

import { saveComment } from '../actions/comments/comments'
import { nextPanel } from '../live/panel/nextPanel'
import { firstSeed, formats, matchesToPlay, randomScorer, type Draw } from '../live/panel/testing/randomScorer'
import { openFirstInnings } from '../live/startingRuns'
import {
  addBall,
  ballAt,
  ballsToEdit,
  bowlerScopes,
  formOf,
  inningsToEdit,
  oversBegun,
  overwriteBall,
  saveCorrection,
  teammates,
  withPlayer,
  type BallForm,
} from './corrections'

/** Random matches whose scorers put balls right now and then. The figures follow, and play goes on where it was. */

jest.setTimeout(600_000)
jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/core/format', () => ({ ...jest.requireActual('#/core/format'), threadSleep: () => Promise.resolve() }))

// A small scorebook of our own

const inningsKeys = ['inning1Balls', 'inning2Balls', 'inning3Balls', 'inning4Balls'] as const
const recordsOf = (innings: number) => match().ballsData[inningsKeys[innings - 1]!]
const sum = (balls: BallRecord[], worth: (ball: BallRecord) => number) =>
  balls.reduce((total, ball) => total + worth(ball), 0)

const notBowled = ['Wide', 'Add Penalties', 'Remove Penalties', 'No Count Ball', 'Auto Comment Ball']
const notLegal = [...notBowled, 'No Ball of Bat']
const notFaced = [...notBowled, 'Bowler Count Ball']
const notHis = ['Bye', 'Bowler Count Ball', 'Add Penalties', 'Remove Penalties', 'No Count Ball', 'Auto Comment Ball']
const hisWickets = ['b', 'ct', 'st']

function totals(balls: BallRecord[]) {
  const score = sum(balls, ({ ballType, runs }) => (ballType === 'Remove Penalties' ? -runs : runs))
  return { score, wickets: balls.filter(({ outMethod }) => outMethod).length }
}
function batting(balls: BallRecord[], id: number) {
  const faced = balls.filter(({ batsman, ballType }) => batsman === id && !notFaced.includes(ballType))
  const worth = { 'Good Ball': 0, 'No Ball of Bat': 1 } as Partial<Record<BallType, number>>
  return {
    id,
    balls: faced.length,
    runs: sum(faced, ({ ballType, runs }) => (ballType in worth ? runs - worth[ballType]! : 0)),
  }
}
function bowling(balls: BallRecord[], id: number) {
  const bowled = balls.filter(({ bowler }) => bowler === id)
  return {
    id,
    balls: bowled.filter(({ ballType }) => !notLegal.includes(ballType)).length,
    runs: sum(bowled, ({ ballType, runs }) => (notHis.includes(ballType) ? 0 : runs)),
    wickets: bowled.filter(({ outMethod }) => hisWickets.includes(outMethod)).length,
  }
}

function expectRightFigures() {
  const { liveMatchDetails, allInningsData, isSuperOverClicked, currentInningsNumber, striker, nonStriker, bowler } =
    match()
  const over = isSuperOverClicked ? overInPlay(match()) : undefined
  const isPairs = liveMatchDetails.seriesType === 'PairCricket' && !isSuperOverClicked
  const inPlay = (innings: number) =>
    recordsOf(innings).filter((ball) => !isSuperOverClicked || (ball.isSuperOver && ball.over === over))
  for (const innings of [1, 2, 3, 4]) {
    const balls = inPlay(innings)
    if (!balls.length) continue
    const { score, wickets } = totals(balls)
    const gained =
      isPairs && innings === 1 ? 3 * inPlay(2).filter(({ ballType }) => ballType === 'Remove Penalties').length : 0
    expect(Object.values(allInningsData)[innings - 1]).toMatchObject({ score: score + gained, wickets })
  }
  const balls = inPlay(currentInningsNumber)
  for (const batter of [striker, nonStriker]) if (batter.id) expect(batter).toMatchObject(batting(balls, batter.id))
  if (bowler.id) expect(bowler).toMatchObject(bowling(balls, bowler.id))
}

// Corrections

const stateOfPlay = () => {
  const { currentInningsNumber, battingTeamName, isSuperOverClicked, striker, nonStriker, bowler } = match()
  return {
    innings: [currentInningsNumber, battingTeamName, isSuperOverClicked],
    over: overInPlay(match()),
    players: [striker.id, nonStriker.id, bowler.id],
  }
}

/** What stands there of each ball. In which order they stand, the service tells below. */
const written = (innings: number) =>
  ballsToEdit(match(), innings)
    .map(({ over, ball, inningsNumber, ...record }) => ({
      clientId: record.clientId,
      place: [inningsNumber, over, ball],
      ...formOf(record as BallRecord),
    }))
    .sort((one, other) => Number(one.clientId) - Number(other.clientId))

async function correct(draw: Draw) {
  // Whose turn it is hangs on the number of balls: where a turn has lost one, the scorer has to write another one down.
  const inTurns = ['2X', 'PairCricket'].includes(match().liveMatchDetails.seriesType)
  const innings = draw(...inningsToEdit(match()))
  const balls = ballsToEdit(match(), innings)
  if (!balls.length) return
  const ball = balls[draw(...balls.keys())]!
  const form = formOf(ball)
  const before = written(innings)
  const play = stateOfPlay()
  const lastRecord = () => recordsOf(match().currentInningsNumber).at(-1)
  const lastBefore = lastRecord()
  const isLast = ball === lastBefore
  const others = before.filter(({ clientId }) => clientId !== ball.clientId)

  const save = async (change: BallForm) => {
    const bowler = draw(...bowlerScopes)
    await saveCorrection(session(), ball, change, { isAllBalls: false, bowler })
    expect(written(innings).find(({ clientId }) => clientId === ball.clientId)).toMatchObject(change)
    if (change.bowler !== form.bowler && bowler !== CURRENT_BALL) return
    expect(written(innings).filter(({ clientId }) => clientId !== ball.clientId)).toEqual(others)
  }
  const corrections = {
    runs: async () => {
      const runs = draw('0', '1', '2', '4')
      await save({ ...form, runs })
      const [striker, nonStriker, bowler] = play.players
      // The batters stay where the scorer has sent them, whatever they ran.
      const areSent = session().journal.decided.ends?.after === ball.clientId
      if (isLast && !areSent && (Number(runs) - ball.runs) % 2) play.players = [nonStriker!, striker!, bowler!]
    },
    bowler: async () => {
      const bowler = draw(...teammates(match(), ball.bowler).map(({ id }) => Number(id)))
      await save(withPlayer(form, 'bowler', bowler))
      play.players[2] = match().bowler.id
    },
    delete: async () => {
      await deletePastBall(session(), ball)
      expect(written(innings)).toEqual(others)
    },
    'delete and add': async () => {
      // Starting runs have no number that the scorer could choose, and a wide may have the number of the next ball.
      const { over, inningsNumber } = ball
      if (!ball.ball || others.some(({ place }) => `${place}` === `${[inningsNumber, over, ball.ball]}`)) return
      await deletePastBall(session(), ball)
      expect(ballAt(match(), innings, over, ball.ball)).toBeUndefined()
      await addBall(session(), { inningsNumber, over, ball: ball.ball }, form)
      expect(written(innings)).toHaveLength(before.length)
    },
    overwrite: async () => {
      const types: BallType[] = inTurns ? [ball.ballType] : ['Good Ball', 'Wide', 'Bye']
      await overwriteBall(session(), ball, { ...form, runs: '1', ballType: draw(...types) })
      expect(written(innings).filter(({ clientId }) => clientId !== ball.clientId)).toEqual(others)
    },
    add: async () => {
      // The form asks for the players, whom starting runs don't have.
      if (!form.bowler) return
      const place = {
        inningsNumber: innings,
        over: draw(ball.over, oversBegun(match(), innings) - 1),
        ball: draw(1, 2, 3, 4, 5),
      }
      const isTaken = inTurns || ballAt(match(), innings, place.over, place.ball)
      await addBall(session(), place, {
        ...form,
        runs: '2',
        ballType: isTaken ? 'Wide' : draw<BallType>('Wide', 'Good Ball'),
      })
      expect(written(innings)).toHaveLength(before.length + 1)
    },
    note: () => saveComment(session(), 'Drinks', draw(true, false)),
  }
  const kinds = Object.keys(corrections) as (keyof typeof corrections)[]
  const kind = draw(...kinds.filter((name) => !inTurns || name !== 'delete'))
  await corrections[kind]()
  const isRun = ['Good Ball', 'Bye'].includes(ball.ballType) && !ball.outMethod
  // Whoever was out is in again when his wicket becomes another ball.
  const isBack = kind === 'delete and add' && ball.outMethod
  // A ball that is written down at the very end tells who is in now.
  const isNewest = lastRecord()?.isNewBall && lastRecord()?.clientId !== lastBefore?.clientId
  if (isLast ? kind === 'runs' && isRun : !isBack && !isNewest) expect(stateOfPlay()).toEqual(play)
  expectRightFigures()
  await expectSameAfterRestart()
}

/** Others have batted in a whole innings. Nobody is at both ends then, and no run is lost. */
async function replaceBatters(draw: Draw) {
  const innings = draw(...inningsToEdit(match()))
  const balls = ballsToEdit(match(), innings).filter(({ batsman, runner }) => batsman && runner)
  if (!balls.length) return
  const ball = draw(...balls)
  const anyone = () => Number(draw(...teammates(match(), ball.batsman)).id)
  const runs = () =>
    teammates(match(), ball.batsman).reduce((total, { id }) => total + batting(recordsOf(innings), Number(id)).runs, 0)
  const before = runs()
  const form = withPlayer(withPlayer(formOf(ball), 'batsman', anyone()), 'runner', anyone())
  await saveCorrection(session(), ball, form, { isAllBalls: true, bowler: CURRENT_BALL })
  expect(recordsOf(innings).filter(({ batsman, runner }) => batsman && batsman === runner)).toEqual([])
  expect(runs()).toBe(before)
}

/** The records of a match, one a line: they are many, and a difference has to be found among them. */
const lines = (scorebook: Partial<BallsData> = {}) =>
  inningsKeys.flatMap((key) => scorebook[key]?.map((ball) => JSON.stringify(Object.entries(ball).sort())))

function expectAgreement() {
  const { ballsData } = match()
  const ids = inningsKeys.flatMap((key) => ballsData[key].map(({ clientId }) => clientId))
  expect(new Set(ids).size).toBe(ids.length)
  expect(lines(service.scorebook())).toEqual(lines(ballsData))
  expect(lines(device.getSavedBalls())).toEqual(lines(ballsData))
}

/** The order of the records is the same on the device, at the service, and after the app was closed. */
async function expectSameAfterRestart() {
  expectAgreement()
  const before = lines(match().ballsData)
  await restart()
  expect(lines(match().ballsData)).toEqual(before)
}

test.each<(typeof formats)[number]>([
  ...formats,
  ['overs of eight balls', { overs: 2 }],
  ['a super over', { overs: 1 }],
])('%s', async (name, format) => {
  const staysRight = fc.asyncProperty(fc.gen(), async (gen) => {
    const draw: Draw = (...options) => gen(fc.constantFrom, ...options)
    const makeMove = randomScorer(draw)
    await newMatch(format)
    if (name === 'overs of eight balls') {
      storeBluetoothActions(session(), { ballsPerOver: 8 })
      await restart()
    }
    await openFirstInnings(session())
    // Without runs in the match itself, a super over decides.
    const isLevelling = () => name === 'a super over' && !match().isSuperOverClicked
    const goOn = () => (isLevelling() && nextPanel(session()) === 'keypad' ? play('G0').then(() => true) : makeMove())
    for (let count = 0; await goOn(); count++) {
      expect(count).toBeLessThan(1000)
      if (draw(true, ...Array<boolean>(9).fill(false)) && !isLevelling()) await correct(draw)
    }
    engine.calculateCurrentInningsData()
    expectAgreement()
    for (let i = 0; i < 5; i++) await replaceBatters(draw)
  })
  await fc.assert(staysRight, { numRuns: matchesToPlay(4), seed: firstSeed, endOnFailure: true })
})
