/*
 * Plays a match against a fake service that loses or delays answers, then opens it again as a
 * restarted app would. The tests check that the score, innings and batters come from the device
 * when the service is silent, that both sides agree once it answers, and that late answers don't
 * undo newer play. `service.misbehave` is consulted by path and stays in force until it is
 * replaced.
 */
import { keyValueStore } from '#/core/storage'
import { service } from '#/scoring/engine/testing/fakeService'
import {
  bat,
  batters,
  engine,
  match,
  newMatch,
  open,
  play,
  score,
  session,
  setIsConnected,
  startAgain,
} from '#/scoring/engine/testing/scorer'

import { loadMissingMatch, openMatch } from './loadMatch'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

test.each(['getLiveMatchInfo', 'getBalls'])(
  'a phone that is new to a match goes on from where it stands, though an answer of %s is lost',
  async (name) => {
    await newMatch()
    await open()
    await play('G4')
    // Emptying the store leaves the device without the match, so the score below has to come from
    // the service.
    keyValueStore.getAllKeys().forEach((key) => keyValueStore.delete(key))

    let losses = name === 'getBalls' ? 1 : 2
    // The count goes down only for a path that matches, because `&&` stops before it otherwise.
    // One answer of `getBalls` is lost, or two of `getLiveMatchInfo`.
    service.misbehave = (path) => ({ isLost: path.endsWith(`/${name}`) && losses-- > 0 })
    expect(await openMatch(startAgain())).toBe(true)
    expect(score()).toBe('4/0 (0.1)')
  },
)

test('an app that was killed without a network goes on with the match, and keeps its place when the network comes', async () => {
  await newMatch()
  await open()
  await play('G4 G0(b 101)')
  setIsConnected(false)
  service.misbehave = () => ({ isLost: true })
  // False, since no answer came, yet the lines below find the match restored from the device.
  expect(await openMatch(startAgain())).toBe(false)
  expect([score(), match().battingTeamName, match().liveMatchDetails.overs]).toEqual(['4/1 (0.2)', 'Lions', 20])
  await bat(103)
  await play('G2')
  engine.swapEnds()

  setIsConnected(true)
  service.misbehave = () => ({})
  expect(await loadMissingMatch(session())).toBe(true)
  expect([score(), ...batters()]).toEqual(['6/1 (0.3)', '102: 0 (0)', '103: 2 (1)'])
})

test('on a line that holds requests for minutes play goes on with what the device has, and the rest joins it', async () => {
  jest.useFakeTimers()
  await newMatch()
  await open()
  await play('G4')
  let answer = () => {}
  const arrivesAfter = new Promise<void>((resolve) => (answer = resolve))
  service.misbehave = () => ({ arrivesAfter })
  const playAlone = jest.fn()
  const opening = openMatch(startAgain(), playAlone)
  await jest.advanceTimersByTimeAsync(5000)
  expect([score(), playAlone.mock.calls.length]).toEqual(['4/0 (0.1)', 1])

  // Not awaited, as requests are held until `answer()` runs further down.
  void play('G1')
  await engine.onClickStartNextInnings()
  service.misbehave = () => ({})
  answer()
  expect(await opening).toBe(true)
  // 4 + 1 runs in the first innings: the ball entered while the line was held is kept, and the
  // service's scorebook has to match the device's.
  expect([score(1), match().currentInningsNumber, match().ballsData]).toEqual(['5/0 (0.2)', 2, service.scorebook()])
  jest.useRealTimers()
})

test('what a visit before has asked for moves play no more when it comes at last', async () => {
  await newMatch()
  await open()
  await play('G4')
  let answer = () => {}
  const answersAfter = new Promise<void>((resolve) => (answer = resolve))
  service.misbehave = (path) => (path.endsWith('/getBalls') ? { answersAfter } : {})
  const firstVisit = openMatch(startAgain())
  // Gives the first visit a turn to send its `getBalls` while that answer is still held; the
  // second visit then gets its answers at once.
  await new Promise(setImmediate)
  service.misbehave = () => ({})
  await openMatch(session())
  await engine.onClickStartNextInnings()
  answer()
  await firstVisit
  // The first visit's balls belong to innings 1 and arrive after innings 2 has begun, so they must
  // not take play back.
  expect([match().currentInningsNumber, match().battingTeamName, score(1)]).toEqual([2, 'Tigers', '4/0 (0.1)'])
})
