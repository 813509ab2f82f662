import { newClientId } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import {
  bat,
  device,
  engine,
  loadMatch,
  match,
  newMatch,
  open,
  play,
  restart,
  score,
  session,
} from '#/scoring/engine/testing/scorer'

import { openFirstInnings } from '../startingRuns'
import { answerFollowOn, mayFollowOn, startNextInnings } from './innings'
import { undo } from './undo'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

describe('the follow-on', () => {
  const told = () => service.bodies<{ isFollowon?: number }>('saveLiveMatchInfo')

  beforeEach(async () => {
    await newMatch({ seriesType: 'Test' })
    await open()
    await play('G4')
    expect(mayFollowOn(session())).toBe(false)
    await startNextInnings(session())
    await open(201, 202, 101)
    await play('G3')
  })

  test.each([
    [true, 'Tigers', 1, 'followon'],
    [false, 'Lions', 0, 'nofollowon'],
  ])('%s: %s bat in the third innings', async (isFollowOn, team, isFollowon, isFollowonStr) => {
    expect(mayFollowOn(session())).toBe(true)
    answerFollowOn(session(), isFollowOn)
    expect([match().currentInningsNumber, match().battingTeamName]).toEqual([3, team])
    await bat(isFollowOn ? 203 : 103)
    expect(told()).toEqual([{ isFollowon, isFollowonStr, matchId: 345 }])
    expect(match().battingTeamName).toBe(team)
    await startNextInnings(session())
    expect(match().battingTeamName).not.toBe(team)
  })

  test('answered without a network, it holds after a restart, and the service hears of it later', async () => {
    service.misbehave = () => ({ isLost: true })
    answerFollowOn(session(), true)
    await restart()
    expect([match().currentInningsNumber, match().battingTeamName]).toEqual([3, 'Tigers'])
    service.misbehave = (path, body) => {
      if (path.endsWith('/saveLiveMatchInfo')) Object.assign(service.match, body)
      return {}
    }
    await session().loader.load()
    expect([match().battingTeamName, told().at(-1)?.isFollowon]).toEqual(['Tigers', 1])
  })

  test('answered anew on a slow line, the last answer holds', async () => {
    let arrive = () => {}
    const answersAfter = new Promise<void>((resolve) => (arrive = resolve))
    service.misbehave = () => ({ answersAfter })
    answerFollowOn(session(), true)
    await undo(session())
    answerFollowOn(session(), false)
    service.misbehave = () => ({})
    arrive()
    await session().loader.load()
    expect([match().currentInningsNumber, match().battingTeamName, told().at(-1)?.isFollowon]).toEqual([3, 'Lions', 0])
  })
})

test('an innings stays begun when the batter whom another phone has chosen for it is taken back', async () => {
  await newMatch()
  await open()
  await play('G4')
  const announcement = match().ballsData.inning1Balls[0]!
  await startNextInnings(session())
  const clientId = newClientId(345)
  service.balls.set(String(clientId), { ...announcement, inningsNumber: 2, batsman: 201, clientId })
  await loadMatch()
  expect(match().striker.id).toBe(201)
  await undo(session())
  expect([match().currentInningsNumber, match().striker.id]).toEqual([2, null])
})

describe('pair cricket', () => {
  const pairs = { seriesType: 'PairCricket', startingScore: '200', runsLostPerWicket: '5', runsGainPerWicket: '3' }

  test('the first side gets its starting score once, also when only the device knows of it', async () => {
    await newMatch(pairs)
    service.misbehave = () => ({ status: 500 })
    await openFirstInnings(session())
    service.misbehave = () => ({})
    await loadMatch()
    await openFirstInnings(session())
    const stored = device.getSavedBalls()!
    expect(stored.inning1Balls).toMatchObject([{ ballType: 'Add Penalties', runs: 200 }])
  })

  test('a starting score that comes late leaves the match where it is', async () => {
    await newMatch(pairs)
    await open()
    await play('G1 G1 G0 G0 G0 G0')
    await openFirstInnings(session())
    expect(score()).toBe('202/0 (1.0)')
    expect(session().continueScoring.bowler.id).toBe(201)
  })

  test('the second side also gets what the wickets of the first were worth', async () => {
    await newMatch(pairs)
    await openFirstInnings(session())
    await open()
    await play('G0(b 101)')
    const started = startNextInnings(session())
    expect(device.getSavedBalls()!.inning2Balls).toMatchObject([
      { ballType: 'Add Penalties', runs: 3 },
      { ballType: 'Add Penalties', runs: 200, over: 0, ball: 0 },
    ])
    await started
    expect(score(2)).toBe('203/0 (0.0)')
    expect(engine.getStoreData().striker.id).toBeFalsy()
  })

  test('an undo takes starting scores back with the innings that they open, and leaves those of the first', async () => {
    await newMatch(pairs)
    await openFirstInnings(session())
    await open()
    await play('G0(b 101)')
    await startNextInnings(session())
    await undo(session())
    expect([match().currentInningsNumber, match().ballsData.inning2Balls]).toEqual([1, []])
    for (let count = 0; count < 7; count++) await undo(session())
    expect(score()).toBe('200/0 (0.0)')
  })
})
