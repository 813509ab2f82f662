import { keyValueStore } from '#/core/storage'
import { changeMaxOvers, beginBreak } from '#/screens/scoring/actions/liveMatch'
import { changeTarget } from '#/screens/scoring/actions/rain/target'
import { service } from '#/scoring/engine/testing/fakeService'
import {
  batters,
  engine,
  match,
  newMatch,
  open,
  openFixture,
  play,
  score,
  session,
  setIsConnected,
  startAgain,
} from '#/scoring/engine/testing/scorer'
import { startSuperOver } from '#/scoring/engine'

import { isNothingKnown, leaveMatch, openMatch } from './openMatch'
import { startNextInnings } from './panel/innings'
import { nextPanel } from './panel/nextPanel'
import { undo } from './panel/undo'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const forgetDevice = () => keyValueStore.getAllKeys().forEach((key) => keyValueStore.delete(key))

/** Another phone scores on, and this one opens the match as it left it. The device's copy is what counts at first. */
async function scoredElsewhere(scoreOn: () => Promise<unknown>) {
  const device = keyValueStore.getAllKeys().map((key) => [key, keyValueStore.getString(key)!] as const)
  await scoreOn()
  forgetDevice()
  for (const [key, value] of device) keyValueStore.set(key, value)
  return startAgain()
}

/** Holds the answers to some requests until it is called. */
function hold(isHeld: (path: string) => boolean) {
  let answer = () => {}
  const answersAfter = new Promise<void>((resolve) => (answer = resolve))
  service.misbehave = (path) => (isHeld(path) ? { answersAfter } : {})
  return () => {
    service.misbehave = () => ({})
    answer()
  }
}

const stateOfPlay = () => ({
  innings: [match().currentInningsNumber, match().battingTeamName, match().isSuperOverClicked],
  players: [...batters(), match().bowler.id],
  next: nextPanel(session()),
})

beforeEach(() => newMatch())
afterEach(() => jest.useRealTimers())

test.each(['getLiveMatchInfo', 'getBalls'])(
  'a phone that is new to a match goes on from where it stands, though an answer of %s is lost',
  async (name) => {
    await open()
    await play('G4')
    forgetDevice()
    let losses = 1
    service.misbehave = (path) => ({ isLost: path.endsWith(`/${name}`) && losses-- > 0 })
    expect(await openMatch(startAgain())).toBe(true)
    expect(score()).toBe('4/0 (0.1)')
  },
)

test('a phone that is new to a match and gets no balls has nothing to score, until they come', async () => {
  await open()
  await play('G4')
  forgetDevice()
  jest.useFakeTimers()
  const answer = hold((path) => path.endsWith('/getBalls'))
  const opening = openMatch(startAgain())
  await jest.advanceTimersByTimeAsync(30_000)
  expect([await opening, isNothingKnown(session())]).toEqual([undefined, true])
  answer()
  await jest.advanceTimersByTimeAsync(10)
  expect([isNothingKnown(session()), score()]).toEqual([false, '4/0 (0.1)'])
})

test('an app that was killed without a network goes on with the match, and keeps its place when the network comes', async () => {
  await open()
  await play('G4 G0(b 101)')
  setIsConnected(false)
  service.misbehave = () => ({ isLost: true })
  expect(await openMatch(startAgain())).toBe(false)
  expect([score(), match().battingTeamName, match().liveMatchDetails.overs]).toEqual(['4/1 (0.2)', 'Lions', 20])
  expect(match().nonStriker.name).toBe('A2')
  engine.swapEnds()

  setIsConnected(true)
  service.misbehave = () => ({})
  expect(await session().loader.load()).toBe(true)
  expect([score(), ...batters()]).toEqual(['4/1 (0.2)', '102: 0 (0)', 'nobody'])
})

test('what comes late from another phone decides where play is, and joins what was entered meanwhile', async () => {
  await open()
  await play('G4')
  const stale = await scoredElsewhere(() => play('G1 G0'))
  jest.useFakeTimers()
  const answer = hold(() => true)
  const opening = openMatch(stale)
  await jest.advanceTimersByTimeAsync(5000)
  expect([await opening, score(), match().striker.id]).toEqual([undefined, '4/0 (0.1)', 101])
  answer()
  await jest.advanceTimersByTimeAsync(10)
  expect([score(), ...batters()]).toEqual(['5/0 (0.3)', '102: 0 (1)', '101: 5 (2)'])
})

test('an innings that another phone has begun goes on here, whatever was asked for or begun meanwhile', async () => {
  await newMatch({ seriesType: 'Test' })
  await open()
  await play('G4')
  const stale = await scoredElsewhere(async () => {
    await engine.onClickStartNextInnings()
    await open(201, 202, 101)
    await play('G1')
    await engine.onClickStartNextInnings({ inningsNumber: 3 })
    await open(103, 104, 201)
    await play('G2')
  })
  const answer = hold(() => true)
  const opening = openMatch(stale)
  void engine.onClickStartNextInnings()
  expect(match().currentInningsNumber).toBe(2)
  answer()
  await opening
  expect([match().currentInningsNumber, nextPanel(session()), ...batters()]).toEqual([
    3,
    'keypad',
    '103: 2 (1)',
    '104: 0 (0)',
  ])
})

test('play goes on where it was, also before the first ball of an innings or a super over', async () => {
  const expectPlayToGoOn = async () => {
    const before = stateOfPlay()
    await session().loader.open()
    expect(stateOfPlay()).toEqual(before)
    await openMatch(startAgain())
    expect(stateOfPlay()).toEqual(before)
  }
  await newMatch({ overs: 1 })
  await open()
  await play('G0')
  engine.swapEnds()
  await expectPlayToGoOn()
  await play('G0 G0 G0 G0 G0')

  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await expectPlayToGoOn()
  await open(201, 202, 101)
  await play('G0 G0 G0 G0 G0 G0')

  startSuperOver(session(), 2)
  await expectPlayToGoOn()
  await open(201, 202, 101)
  await play('G1 G0 G0 G0 G0 G0')
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await expectPlayToGoOn()
})

test('an answer that was asked for before a change of the match is asked for again', async () => {
  const answer = hold((path) => path.endsWith('/getLiveMatchInfo'))
  const opening = openMatch(startAgain())
  service.match = { ...service.match, overs: 3 }
  const change = changeMaxOvers(session(), 3)
  await new Promise(setImmediate)
  answer()
  await Promise.all([opening, change])
  expect(match().liveMatchDetails.overs).toBe(3)
})

describe('a match that is opened', () => {
  const statuses = () => service.bodies<{ status?: string }>('saveLiveMatchInfo').map(({ status }) => status)

  test.each<[string, () => unknown, (string | undefined)[]]>([
    ['becomes live', () => {}, ['live']],
    ['stays in a break that has begun since', () => beginBreak(session(), 'Lunch'), ['Lunch']],
    ['is left alone by a scorer who has gone since', () => leaveMatch(session()), []],
  ])('%s', async (_, does, told) => {
    service.match.status = 'Tea'
    const answer = hold((path) => path.endsWith('/getLiveMatchInfo'))
    const opening = openMatch(startAgain())
    const done = does()
    await new Promise(setImmediate)
    answer()
    await Promise.all([opening, done])
    await new Promise(setImmediate)
    expect(statuses()).toEqual(told)
  })
})

test.each<[string, unknown, string]>([
  ['has none yet', null, '0/0 (0.0)'],
  [
    'writes numbers as texts, and leaves out what is empty',
    { inning1Balls: [{ clientId: 1, ballType: 'Good Ball', runs: '4', over: '0', ball: '1', batsman: '101' }] },
    '4/0 (0.1)',
  ],
])('a match whose scorebook %s can be scored', async (_, data, before) => {
  await newMatch()
  service.misbehave = (path) => (path.endsWith('/getBalls') ? { reply: { responseState: true, data } } : {})
  await openMatch(startAgain())
  expect([isNothingKnown(session()), score()]).toEqual([false, before])
})

test('what fails is asked for less and less often, and a chase whose start was undone needs no target', async () => {
  await newMatch({ isDls: true, t2Target: 9 })
  await open()
  await play('G4')
  jest.useFakeTimers()
  service.misbehave = () => ({ status: 500 })
  void session().loader.open()
  void startNextInnings(session())
  service.asked.length = 0
  await jest.advanceTimersByTimeAsync(600_000)
  expect(service.asked.length).toBeLessThan(40)

  void undo(session())
  await session().loader.load()
  expect(session().journal.isUntold).toBe(false)
})

test('the scorer’s own target comes behind the one that the service proposes', async () => {
  await newMatch({ isDls: true, t2Target: 0 })
  await open()
  await play('G4')
  const answer = hold((path) => path.endsWith('/dlTargetInning1'))
  const started = engine.onClickStartNextInnings()
  const change = changeTarget(session(), { runs: 30, overs: 9 })
  await new Promise(setImmediate)
  answer()
  await Promise.all([started, change])
  const targets = service.asked.map(({ path }) => path.split('/').at(-1)).filter((name) => /dlT|Revised/.test(name!))
  expect(targets.slice(0, 2)).toEqual(['dlTargetInning1', 'updateRevisedDlDetails'])
})

test('what a visit before has asked for moves play no more when it comes at last', async () => {
  await open()
  await play('G4')
  const answer = hold((path) => path.endsWith('/getBalls'))
  const firstVisit = openMatch(startAgain())
  await new Promise(setImmediate)
  service.misbehave = () => ({})
  await openMatch(openFixture(345))
  await engine.onClickStartNextInnings()
  answer()
  await firstVisit
  expect([match().currentInningsNumber, match().battingTeamName, score(1)]).toEqual([2, 'Tigers', '4/0 (0.1)'])
})
