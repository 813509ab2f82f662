import { ALL_OVERS, SELECT_BOWLER } from '#/core/strings'

import { setActionsData, type BallType } from '.'
import { calculateRunsForExtras, getOverNumber } from './arithmetic'
import { emptyScorebook } from './scorebook'
import { service } from './testing/fakeService'
import {
  bat,
  batters,
  bowl,
  bowling,
  deliveries,
  engine,
  lastBall,
  match,
  newMatch,
  open,
  play,
  run,
  score,
  session,
} from './testing/scorer'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const slots = () => deliveries().map(({ ball }) => ball)
const legalOvers = () =>
  getOverNumber({ inningsKey: 'firstInningsData', ballsData: match().ballsData, seriesType: 'Twenty20' })

describe('an over', () => {
  test('extras share the slot of the ball bowled again, and the strike follows the runs that were run', async () => {
    await newMatch()
    await open()
    await play('G1 G3 Wd2 NbB2 Lb1 G4 G6 G0')

    expect(slots()).toEqual([1, 2, 3, 3, 3, 4, 5, 6])
    expect(deliveries().map(({ ballInstance }) => ballInstance)).toEqual([1, 1, 1, 2, 3, 1, 1, 1])
    expect(deliveries().map(({ batsman }) => batsman)).toEqual([101, 102, 101, 102, 101, 102, 102, 102])
    expect(score()).toBe('19/0 (1.0)')
    expect(batters()).toEqual(['102: 14 (5)', '101: 1 (2)'])
    expect(match().striker).toMatchObject({ '4s': 1, '6s': 1, sr: 280 })
    expect(bowling()).toBe('201: 6-0-18-0')
    expect(match().bowler.economy).toBe('18.00')

    await bowl(202)
    expect(match()).toMatchObject({ striker: { id: 101 }, prevBowler: { id: 201 } })
    expect(lastBall()).toMatchObject({ over: 1, ball: 0 })
    expect(score()).toBe('19/0 (1.0)')

    // Everything follows from the records: a copy of them gives the same state.
    const before = structuredClone(match())
    match().ballsData = JSON.parse(JSON.stringify(match().ballsData))
    engine.calculateCurrentInningsData()
    expect(match()).toEqual(before)
  })

  test('a wide moves the overs text but not the count of legal balls', async () => {
    await newMatch()
    await open()
    await play('G0 G0 G0 G0 G0 Wd1')
    expect([score(), legalOvers()]).toEqual(['1/0 (1.0)', '0.5'])
    await play('G0')
    await bowl(202)
    await play('Wd1')
    expect([score(), legalOvers()]).toEqual(['2/0 (1.1)', '1.0'])
    await play('G0')
    expect([score(), legalOvers()]).toEqual(['2/0 (1.1)', '1.1'])
  })

  test.each([
    ['six dots', 'G0 G0 G0 G0 G0 G0', 1],
    ['five dots and a leg bye', 'G0 G0 G0 G0 G0 Lb1', 1],
    ['six dots and a no-ball', 'G0 G0 Nb1 G0 G0 G0 G0', 0],
    ['six dots and a wide', 'G0 G0 Wd1 G0 G0 G0 G0', 0],
    ['five dots', 'G0 G0 G0 G0 G0', 0],
  ])('%s: maidens', async (_, balls, maidens) => {
    await newMatch()
    await open()
    await play(balls)
    expect(match().bowler.maiden).toBe(maidens)
  })
})

describe('three runs, of which a wide or no-ball is worth one', () => {
  test.each<[BallType, string, string, boolean, string]>([
    // The batter, the bowler, whether the batters change places, and the next ball's slot
    ['Good Ball', '3 (1)', '1-0-3-0', true, 'next'],
    ['Wide', '0 (0)', '0-0-3-0', false, 'same'],
    ['Good Wide', '0 (1)', '1-0-3-0', false, 'next'],
    ['No Ball', '0 (1)', '0-0-3-0', false, 'same'],
    ['No Ball of Bat', '2 (1)', '0-0-3-0', false, 'same'],
    ['No Ball Bye', '0 (1)', '0-0-1-0', false, 'same'],
    ['No Ball Leg Bye', '0 (1)', '0-0-1-0', false, 'same'],
    ['Good No Ball', '0 (1)', '1-0-3-0', false, 'next'],
    ['Good No Ball of Bat', '2 (1)', '1-0-3-0', false, 'next'],
    ['Good No Ball Bye', '0 (1)', '1-0-3-0', false, 'next'],
    ['Good No Ball Leg Bye', '0 (1)', '1-0-3-0', false, 'next'],
    ['Bye', '0 (1)', '1-0-0-0', true, 'next'],
    ['Leg Bye', '0 (1)', '1-0-0-0', true, 'next'],
    ['Add Penalties', '0 (0)', '0-0-0-0', false, 'same'],
  ])('%s', async (ballType, batter, bowler, isStrikeChanged, slot) => {
    await newMatch()
    await open()
    await engine.createBall({ ballType, runs: 3 })
    expect(match().currentInningsScore).toBe(3)
    expect(match().striker.id).toBe(isStrikeChanged ? 102 : 101)
    expect(batters()).toContain(`101: ${batter}`)
    expect(bowling()).toBe(`201: ${bowler}`)
    await play('G0')
    expect(lastBall().ball).toBe(slot === 'next' ? 2 : 1)
  })

  test('what the scorer chose for a wide is a number, however it was stored', async () => {
    await newMatch()
    setActionsData(session(), { wideBallRuns: '3', noballRuns: '2' })
    await open()
    await play('Wd3 NbB3')
    expect([score(), ...batters()]).toEqual(['6/0 (0.1)', '102: 0 (0)', '101: 1 (1)'])
    expect(engine.getRunsWithWideOrNoBall('Wide')).toBe(2)
  })

  test('the batters cross for one bye off a no-ball, whatever no-balls are worth', async () => {
    await newMatch()
    setActionsData(session(), { noballRuns: 2 })
    await open()
    await play('NbBy2')
    expect([score(), ...batters()]).toEqual(['2/0 (0.1)', '102: 0 (0)', '101: 0 (1)'])
  })
})

describe('notes and added balls', () => {
  test('a note takes no ball out of the over, and a ball has one review', async () => {
    await newMatch()
    await open()
    await play('G0 G0 G0')
    const drsLastBall = jest.fn()
    const review = {
      ballType: 'No Count Ball',
      ballRequestFrom: 'drsUmpireReview',
      clientId: '3451700000000001',
      comment: 'DRS: lbw',
      drsLastBall,
    } as const
    await engine.createBall(review)
    expect(lastBall().ball).toBe(3)
    await engine.createBall({ ...review, clientId: '3451700000000002' })
    expect(drsLastBall.mock.calls).toEqual([[false], [true]])
    expect(deliveries()).toHaveLength(4)

    await play('G0(lbw 101)')
    expect(lastBall()).toMatchObject({
      ball: 4,
      ballRequestFrom: 'postDrsReview',
      reviewClientId: '3451700000000001',
    })
    await bat(103)
    expect(lastBall().ball).toBe(4)
    await engine.createBall({ ballType: 'No Count Ball', ballRequestFrom: 'matchLevelComment', comment: 'no DRS left' })
    expect(lastBall().ball).toBe(5)
    await play('G1')
    expect(lastBall().ball).toBe(5)
  })

  test('a ball added to a past over counts there, and play goes on from where it was', async () => {
    await newMatch()
    await open()
    await play('G0 G0 G0 G0 G0 G0')
    await bowl(202)
    await play('G0 G0')
    await engine.createBall({
      ballType: 'Good Ball',
      runs: 4,
      isFour: true,
      ballRequestFrom: 'EditBallApp',
      isEditBall: true,
      isNewBall: true,
      inningsNumber: 1,
      over: 0,
      ball: 7,
      bowler: 201,
    })
    expect(score()).toBe('4/0 (1.2)')
    expect(match().bowler.id).toBe(202)
    await play('G0')
    expect(lastBall()).toMatchObject({ over: 1, ball: 3 })
    expect(service.scorebook().inning1Balls).toEqual(match().ballsData.inning1Balls)
  })

  test('a ball added to the first innings stays out of the second', async () => {
    await newMatch()
    await open()
    await play('G1')
    await engine.onClickStartNextInnings()
    await open(201, 202, 101)
    await play('G0')
    const added = { isEditBall: true, isNewBall: true, inningsNumber: 1, over: 0, ball: 1, batsman: 101 }
    await engine.createBall({ ballType: 'Good Ball', runs: 2, ...added })
    expect([score(1), score(2)]).toEqual(['3/0 (0.1)', '0/0 (0.1)'])
    expect(match().currentInningsNumber).toBe(2)
    expect(deliveries(1).at(-1)!.ballInstance).toBe(2)
  })
})

describe('the end of an over', () => {
  const fillers = () => deliveries().filter(({ ballType }) => ballType === 'Bowler Count Ball')

  test('comes early when the bowler has had as many deliveries as allowed', async () => {
    await newMatch()
    setActionsData(session(), { maxBallsPerOver: 8 })
    await open()
    await play('G0 Wd1 G0 Wd1 G0 Wd1 G0 G0')
    expect(fillers()).toMatchObject([{ over: 0, ball: 6 }])
    expect(service.bodies('saveBalls').at(-1)).toMatchObject([
      { ballType: 'Good Ball' },
      { ballType: 'Bowler Count Ball' },
    ])
    expect(score()).toBe('3/0 (1.0)')
    expect(bowling()).toBe('201: 6-0-3-0')
    expect(batters()[0]).toBe('101: 0 (5)')
  })

  test('is not brought on by a comment', async () => {
    await newMatch()
    setActionsData(session(), { maxBallsPerOver: 8 })
    await open()
    await play('G0 Wd1 G0 Wd1 G0 No0 G0 G0')
    expect(fillers()).toEqual([])
  })

  // The ids of match 4521 are longer than a number can hold.
  test.each([345, 4521])('match %s: ended by the scorer, and taken back', async (matchId) => {
    await newMatch({ matchId })
    await open()
    await play('G1 G0 G0 G2')
    await engine.endOver()
    expect(fillers().map(({ ball }) => ball)).toEqual([5, 6])
    const clientIds = fillers().map(({ clientId }) => clientId)
    expect(new Set(clientIds).size).toBe(2)
    expect([score(), bowling()]).toEqual(['3/0 (1.0)', '201: 6-0-3-0'])

    await engine.deleteBall()
    expect([score(), bowling(), batters()[0]]).toEqual(['3/0 (0.4)', '201: 4-0-3-0', '102: 2 (3)'])
    expect(service.bodies('deleteBalls')).toEqual([{ clientIds, ballInstance: [1, 1], inningsNumber: 1 }])
  })
})

test('dismissals, the successor and a change of the bowler', async () => {
  await newMatch()
  await open()
  await play('G1 G1(ro 101)')
  expect(score()).toBe('2/1 (0.2)')
  expect(match().outPlayersList).toEqual([101])
  expect(batters()).toEqual(['nobody', '102: 1 (1)'])
  expect(bowling()).toBe('201: 2-0-2-0')

  await bat(103)
  expect(lastBall().ball).toBe(2)
  await play('G0(ct 103)')
  expect(bowling()).toBe('201: 3-0-2-1')
  await bat(104)
  await play('G2')
  expect(lastBall().ball).toBe(4)
  expect([score(), batters()[0]]).toEqual(['4/2 (0.4)', '104: 2 (1)'])

  await engine.editBowlerAndPrevBowler({ newPlayerId: 202, playerRole: SELECT_BOWLER, selectedOver: ALL_OVERS })
  expect(bowling()).toBe('202: 4-0-4-1')
  engine.calculateCurrentInningsData()
  expect(bowling()).toBe('202: 4-0-4-1')
})

describe('a batter leaves', () => {
  const left = ['nobody', '102: 0 (0)']
  const crossed = ['nobody', '101: 0 (1)']
  test.each([
    // The notation, the score, the bowler's figures, who is on strike and at the other end, and the next ball's slot
    ['G0(b 101)', 'W', '0/1', '1-0-0-1', left, 2],
    ['G0(ct 101)', 'W', '0/1', '1-0-0-1', left, 2],
    ['G0(ctw 101)', 'W', '0/1', '1-0-0-1', left, 2],
    ['G0(lbw 101)', 'W', '0/1', '1-0-0-1', left, 2],
    ['G0(st 101)', 'W', '0/1', '1-0-0-1', left, 2],
    ['G0(ht 101)', 'W', '0/1', '1-0-0-1', left, 2],
    ['Wd1(st 101)', 'W,wd0', '1/1', '0-0-1-1', left, 1],
    ['G0(hdb 101)', 'W', '0/1', '1-0-0-0', left, 2],
    ['G0(hbt 101)', 'W', '0/1', '1-0-0-0', left, 2],
    ['G0(obf 101)', 'W', '0/1', '1-0-0-0', left, 2],
    ['Lb1(ro 102)', 'W,1', '1/1', '1-0-0-0', crossed, 2],
    ['Wd2(ro 101)', 'W,wd1', '2/1', '0-0-2-0', ['102: 0 (0)', 'nobody'], 1],
    ['No0(to 101)', 'W', '0/1', '0-0-0-0', left, 1],
    ['No0(rto 101)', 'W', '0/1', '0-0-0-0', left, 1],
    ['No0(mk 102)', 'W', '0/1', '0-0-0-0', ['101: 0 (0)', 'nobody'], 1],
    // He may come back.
    ['G0(rt 101)', 'W', '0/0', '1-0-0-0', left, 2],
  ])('%s: %s', async (ball, notation, total, figures, places, nextSlot) => {
    await newMatch()
    await open()
    await play(ball)
    expect(calculateRunsForExtras(session(), lastBall())).toBe(notation)
    expect([score(), bowling(), batters()]).toEqual([`${total} (0.1)`, `201: ${figures}`, places])
    await (places[0] === 'nobody' ? bat : run)(103)
    await play('G0')
    expect(lastBall().ball).toBe(nextSlot)
  })
})

test('a penalty moves nothing but the score', async () => {
  await newMatch()
  await open()
  await play('G0 Plus5 Minus3')
  expect([score(), batters()[0], bowling()]).toEqual(['2/0 (0.2)', '101: 0 (1)', '201: 1-0-0-0'])
})

test('records of one moment have different ids', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now())
  await newMatch()
  await open()
  await play('G0 G1 G2')
  now.mockRestore()
  expect(service.balls.size).toBe(6)
})

test('an innings without records has nobody at the crease', async () => {
  await newMatch()
  expect(match().ballsData).toEqual(emptyScorebook())
  expect([score(), ...batters()]).toEqual(['0/0 (0.0)', 'nobody', 'nobody'])
})
