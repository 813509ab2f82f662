import { SELECT_BATTER, SELECT_BOWLER } from '#/core/strings'
import { noBowler, setActionsData, setBowler } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import {
  bat,
  batters,
  bowl,
  deliveries,
  engine,
  lastBall,
  loadMatch,
  match,
  newMatch,
  open,
  play,
  score,
  session,
} from '#/scoring/engine/testing/scorer'

import { likelyPlayer, offeredPlayers } from '../live/offeredPlayers'
import { nextPanel } from '../live/panel/nextPanel'
import { undo } from '../live/panel/undo'
import { endOverEarly, retireBatter, retireBowler } from './playersAndOvers'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const panel = () => nextPanel(session())
const offered = (role: typeof SELECT_BATTER | typeof SELECT_BOWLER) =>
  offeredPlayers(session(), role).map(({ id }) => Number(id))

beforeEach(async () => {
  await newMatch()
  await open()
})

describe('a short over', () => {
  test.each([
    ['G0 Wd1 G0 Wd1 G0 Wd1', 6, [4, 5, 6]],
    ['G0 G0 G0 G0 G0 Wd1', 6, [6]],
    ['G0 G0 G0 G0 G0 G0', 8, [7, 8]],
    ['', 6, [1, 2, 3, 4, 5, 6]],
    ['G0 G0 G0 G0 G0 G0', 6, []],
  ])('after "%s" in overs of %i balls', async (balls, ballsPerOver, filled) => {
    setActionsData(session(), { ballsPerOver })
    await play(balls)
    await endOverEarly(session())
    const fillers = deliveries().filter(({ ballType }) => ballType === 'Bowler Count Ball')
    expect(fillers.map(({ ball }) => ball)).toEqual(filled)
    expect(panel()).toBe('overEnd')
  })

  test('a ball that was added by mistake is not waited for', async () => {
    await play('G0 G0 G0 G0 G0 G0')
    session().journal.decide((decided) => ({ ...decided, isPlusOneBallClicked: true }))
    expect(panel()).toBe('keypad')
    await endOverEarly(session())
    expect(panel()).toBe('overEnd')
  })

  test('without a bowler there is no over to end', async () => {
    await play('G0')
    session().dispatch(setBowler(noBowler()))
    await endOverEarly(session())
    expect(deliveries()).toHaveLength(1)
  })
})

describe('a batter who retires', () => {
  test('is not out, leaves his place free and may come back, also after a restart', async () => {
    await play('G4 G1')
    const { clientId } = lastBall()
    const upload = retireBatter(session(), 'nonStriker')
    expect(batters()).toEqual(['102: 0 (0)', 'nobody'])
    await upload
    expect(score()).toBe('5/0 (0.2)')
    expect(service.balls.get(String(clientId))).toMatchObject({ runs: 1, outMethod: 'rt', outPerson: 101 })

    await loadMatch()
    expect(batters()).toEqual(['102: 0 (0)', 'nobody'])
    expect(score()).toBe('5/0 (0.2)')
    expect(offered(SELECT_BATTER)).toContain(101)
    expect(likelyPlayer(session(), SELECT_BATTER, offeredPlayers(session(), SELECT_BATTER))?.id).toBe('103')
  })

  test('takes nothing from the dismissal before, nor from the partner who retires with him', async () => {
    await play('G0(b 101)')
    await retireBatter(session(), 'nonStriker')
    expect(batters()).toEqual(['nobody', 'nobody'])
    expect(deliveries().map(({ ball, outMethod, outPerson }) => [ball, outMethod, outPerson])).toEqual([
      [1, 'b', 101],
      [1, 'rt', 102],
    ])
    expect(score()).toBe('0/1 (0.1)')
    expect(offered(SELECT_BATTER)).toEqual(expect.not.arrayContaining([101]))
    await bat(103)
    await retireBatter(session(), 'striker')
    expect(offered(SELECT_BATTER)).toEqual([102, 103, 104, 105, 106, 107, 108, 109, 110, 111])
  })

  test.each([
    ['G4', '4/0 (0.1)', ['101: 4 (1)', '102: 0 (0)']],
    ['G0(b 101)', '0/1 (0.1)', ['nobody', '102: 0 (0)']],
  ])('after "%s" comes back with an undo, which takes no ball', async (ball, expected, players) => {
    await play(ball)
    await retireBatter(session(), 'nonStriker')
    await undo(session())
    expect([score(), batters()]).toEqual([expected, players])
    expect([...service.balls.values()].filter(({ outMethod }) => outMethod === 'rt')).toEqual([])
  })

  test('comes back alone where another phone has let him go since the ball of this one', async () => {
    await play('G4')
    await engine.saveBallsInSever([{ ...lastBall(), outMethod: 'rt', outPerson: 102 }])
    expect(batters()).toEqual(['101: 4 (1)', 'nobody'])
    await undo(session())
    expect([score(), batters()]).toEqual(['4/0 (0.1)', ['101: 4 (1)', '102: 0 (0)']])
  })

  test('whom another phone has brought back since is no tap to take back any more', async () => {
    await play('G4')
    const before = lastBall()
    await retireBatter(session(), 'nonStriker')
    service.balls.set(String(before.clientId), { ...before, actionsBeforeBall: ['Undo elsewhere'] })
    await loadMatch()
    expect(batters()).toEqual(['101: 4 (1)', '102: 0 (0)'])
    await undo(session())
    expect(score()).toBe('0/0 (0.0)')
  })

  test('is nobody when the place is free', async () => {
    await play('G0(b 101)')
    const before = match().ballsData
    await retireBatter(session(), 'striker')
    expect(match().ballsData).toBe(before)
  })

  test('stays retired when the service cannot be reached', async () => {
    await play('G0')
    service.misbehave = () => ({ isLost: true })
    await retireBatter(session(), 'striker')
    expect(lastBall()).toMatchObject({ outMethod: 'rt', isSaved: false })
    service.misbehave = () => ({})
    await bat(103)
    expect([...service.balls.values()].filter(({ outMethod }) => outMethod === 'rt')).toHaveLength(1)
  })
})

test('another bowler completes the over of one who retires', async () => {
  await play('G1 G0')
  await retireBowler(session())
  await engine.deleteBall(undefined, undefined, [34500001])
  await engine.createBall({ ballType: 'No Count Ball', comment: 'A sore knee' })
  expect(panel()).toBe('selectBowler')
  expect(offered(SELECT_BOWLER)).not.toContain(201)
  await bowl(202)
  await play('G0')
  expect(batters()[0]).toBe('102: 0 (2)')
  expect(lastBall()).toMatchObject({ over: 0, ball: 3, bowler: 202 })
})

test('the over of a bowler who retires isn’t for the one before him, and an undo only brings him back', async () => {
  await play('G0 G0 G0 G0 G0 G0')
  await bowl(202)
  await play('G2')
  await retireBowler(session())
  const players = offeredPlayers(session(), SELECT_BOWLER)
  expect(players[0]?.id).toBe('201')
  expect(likelyPlayer(session(), SELECT_BOWLER, players)?.id).toBe('210')
  await undo(session())
  expect([panel(), match().bowler.id, score()]).toEqual(['keypad', 202, '2/0 (1.1)'])

  await play(`G0(b ${match().striker.id})`)
  await retireBowler(session())
  await undo(session())
  expect([panel(), match().bowler.id, score()]).toEqual(['selectBatter', 202, '2/1 (1.2)'])
})

test('a run-up that has begun ends with the bowler who retires', async () => {
  setActionsData(session(), { enableCaptureBallRunup: true })
  await engine.createBall({ ballType: 'Bowler Run-up Start' })
  await retireBowler(session())
  expect(lastBall()).toMatchObject({ ballType: 'Bowler Run-up Stop', bowler: 201 })
})
