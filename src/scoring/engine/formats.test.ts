import {
  clearDataContinueScoringData,
  setActionsData,
  setIsContinueSecondInnings,
  setIsFollowon,
  setIsSuperOverClicked,
  startSuperOver,
} from '.'
import { service } from './testing/fakeService'
import {
  bat,
  batters,
  bowl,
  bowling,
  deliveries,
  device,
  engine,
  lastBall,
  loadMatch,
  match,
  newMatch,
  open,
  play,
  run,
  score,
  session,
} from './testing/scorer'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/** Six balls, of which the first brings the runs. */
const over = (runs = 0) => play(`G${runs} G0 G0 G0 G0 G0`)

describe('pair cricket', () => {
  const pairs = {
    seriesType: 'PairCricket',
    size: 8,
    overs: 8,
    startingScore: '200',
    runsLostPerWicket: '5',
    runsGainPerWicket: '3',
    oversPerPair: '2',
  }
  const start = (inningsNumber: number, runs: number) =>
    engine.createBall({
      ballType: 'Add Penalties',
      ballRequestFrom: 'ScoringApp',
      inningsNumber,
      over: 0,
      ball: 0,
      runs,
    })

  test.each([345, 4521])(
    'match %s: a wicket costs runs, gives the others some, and the batter stays',
    async (matchId) => {
      await newMatch({ ...pairs, matchId })
      await start(1, 200)
      await open()
      await play('G1')
      await play('G0(b 102)')

      const [penalty, ball] = deliveries().slice(-2)
      expect(penalty).toMatchObject({ ballType: 'Remove Penalties', runs: 5, ball: 2 })
      expect(ball).toMatchObject({ ballType: 'Good Ball', outMethod: 'b', ball: 2 })
      expect(penalty!.clientId).not.toBe(ball!.clientId)
      expect(service.bodies('saveBalls').at(-1)).toHaveLength(2)
      expect([score(1), score(2)]).toEqual(['196/1 (0.2)', '203/0 (0.0)'])
      expect([batters()[0], bowling()]).toEqual(['102: 0 (1)', '201: 2-0-1-1'])

      await engine.deleteBall()
      expect([score(1), score(2), batters()[0]]).toEqual(['201/0 (0.1)', '200/0 (0.0)', '102: 0 (0)'])
    },
  )

  test('a batter who retires not out leaves, and costs nothing', async () => {
    await newMatch(pairs)
    await open()
    await play('G0(rt 101)')
    expect([score(), ...batters()]).toEqual(['0/0 (0.1)', 'nobody', '102: 0 (0)'])
  })

  test('a wicket and its cost are on the device before anything else happens', async () => {
    await newMatch(pairs)
    await open()
    const ball = play('G0(b 101)')
    expect(device.getSavedBalls()!.inning1Balls.slice(-2)).toMatchObject([
      { ballType: 'Remove Penalties' },
      { outMethod: 'b' },
    ])
    await ball
  })

  test.each(['bowled', 'filled'])('both batters leave when their last over is %s', async (how) => {
    await newMatch(pairs)
    await open()
    await over()
    await bowl(202)
    if (how === 'bowled') await over()
    else await play('G0 G0').then(engine.endOver)

    const leave = { outMethod: 'rto', ballRequestFrom: 'ScoringApp', over: 1, ball: 6 }
    expect(deliveries().slice(-2)).toMatchObject([
      { ...leave, outPerson: 102 },
      { ...leave, outPerson: 101 },
    ])
    expect(match().outPlayersList).toEqual([102, 101])
    expect(batters()).toEqual(['nobody', 'nobody'])
    await loadMatch()
    expect(batters()).toEqual(['nobody', 'nobody'])

    await bat(103)
    expect(batters()).toEqual(['103: 0 (0)', 'nobody'])
  })
})

describe('"2X"', () => {
  const firstTurns = async () => {
    await newMatch({ seriesType: '2X', size: 3, overs: 2 })
    await open()
    await play('G1 G0 G0 G2 G0 G0')
    expect([score(), engine.startSecondInningsIn2XSeries()]).toEqual(['3/0 (1.0)', true])
    await engine.onClickStartNextInnings()
    await open(201, 202, 101)
  }

  test('both sides bat twice, each going on with its innings', async () => {
    await firstTurns()
    await play('G4 G0 G0 G0 G0 G0')
    expect([score(), engine.showContinueFirstInningsButton()]).toEqual(['4/0 (1.0)', true])

    engine.onPressContinueFirstInnings()
    await bowl(202)
    expect([lastBall().over, lastBall().ball, match().currentInningsNumber]).toEqual([1, 0, 1])
    await play('G1')
    expect(score()).toBe('4/0 (1.1)')

    // As after a load, when nobody has pressed anything yet.
    session().dispatch(clearDataContinueScoringData())
    session().dispatch(setIsContinueSecondInnings(false))
    engine.calculateCurrentInningsData()
    expect(match()).toMatchObject({ currentInningsNumber: 1, isContinueFirstInnings: true })
    expect([score(1), score(2)]).toEqual(['4/0 (1.1)', '4/0 (1.0)'])

    await play('G1 G0 G0 G0 G0')
    expect([score(), engine.showContinueSecondInningsButton()]).toEqual(['5/0 (2.0)', true])
    engine.onPressContinueSecondInnings()
    await bowl(102)
    await play('G1')
    expect([match().currentInningsNumber, score()]).toEqual([2, '5/0 (1.1)'])

    // As after a load that brought this turn later than the one before.
    session().dispatch(setIsContinueSecondInnings(false))
    engine.calculateCurrentInningsData()
    expect([match().currentInningsNumber, match().isContinueFirstInnings]).toEqual([2, true])
  })

  test('a turn that ends in mid-over is taken up there, with the same players', async () => {
    await newMatch({ seriesType: '2X', size: 4, overs: 3 })
    await open()
    await over()
    await bowl(202)
    await play('G0 G1 G0')
    expect([score(), engine.startSecondInningsIn2XSeries()]).toEqual(['1/0 (1.3)', true])
    await engine.onClickStartNextInnings()
    await open(201, 202, 101)
    await over()
    await bowl(102)
    await play('G0 G0 G0')

    engine.onPressContinueFirstInnings()
    expect([...batters(), bowling()]).toEqual(['101: 0 (7)', '102: 1 (2)', '202: 3-0-1-0'])
    await play('G2')
    expect([score(), lastBall().ball]).toEqual(['3/0 (1.4)', 4])
  })

  test('a side that is all out early doesn’t turn play back', async () => {
    await firstTurns()
    await play('G0(b 201)')
    await bat(203)
    await play('G0(b 203)')
    expect([score(), engine.showContinueFirstInningsButton()]).toEqual(['0/2 (0.2)', true])

    engine.onPressContinueFirstInnings()
    await bowl(202)
    await play('G0(b 101)')
    expect([match().currentInningsNumber, score()]).toEqual([1, '3/1 (1.1)'])
    await bat(103)
    await play('G0(b 103)')
    expect(match().currentInningsNumber).toBe(2)
    await engine.deleteBall()
    expect([match().currentInningsNumber, score()]).toEqual([1, '3/1 (1.1)'])
  })

  test('a turn that was begun by mistake is left for good', async () => {
    await newMatch({ seriesType: '2X', size: 3, overs: 2 })
    await open()
    await play('G1 G0')
    await engine.onClickStartNextInnings()
    await bat(201)
    engine.onPressContinueFirstInnings()
    await play('G2')
    expect([match().currentInningsNumber, score()]).toEqual([1, '3/0 (0.3)'])
    await play('G0 G0 G0')
    expect(engine.startSecondInningsIn2XSeries()).toBe(true)
    await engine.onClickStartNextInnings()
    expect(batters()).toEqual(['201: 0 (0)', 'nobody'])
  })

  test('taking back the only ball of a second turn leaves that turn to be played', async () => {
    await firstTurns()
    await over()
    engine.onPressContinueFirstInnings()
    await bowl(202)
    await play('G1')
    await engine.deleteBall()
    expect(match()).toMatchObject({ isContinueFirstInnings: true, currentInningsNumber: 1 })
    await engine.deleteBall()
    await engine.deleteBall()
    expect(engine.showContinueFirstInningsButton()).toBe(true)
  })
})

describe('a test match', () => {
  /** Innings after innings: who bats, and what the first ball brings. */
  const playInnings = async (inningsNumber: number, battingSide: 1 | 2, runs: number) => {
    if (inningsNumber > 1) await engine.onClickStartNextInnings({ inningsNumber })
    engine.setTeamsData(battingSide)
    await (battingSide === 1 ? open(101, 102, 201) : open(201, 202, 101))
    await play(`G${runs}`)
  }

  test.each([
    ['without a follow-on', 0, [1, 2, 1, 2]],
    ['with one', 1, [1, 2, 2, 1]],
  ] as const)('%s', async (_, isFollowon, sides) => {
    await newMatch({ seriesType: 'Test', overs: 90 })
    await playInnings(1, sides[0], 6)
    await playInnings(2, sides[1], 1)
    session().dispatch(setIsFollowon(isFollowon))
    await playInnings(3, sides[2], 2)
    await playInnings(4, sides[3], 3)

    const names = ['', 'Lions', 'Tigers']
    expect([1, 2, 3, 4].map(score)).toEqual(['6/0 (0.1)', '1/0 (0.1)', '2/0 (0.1)', '3/0 (0.1)'])
    expect(match()).toMatchObject({
      currentInningsNumber: 4,
      battingTeamName: names[sides[3]],
      showInnings3Under: names[sides[2]],
      showInnings4Under: names[sides[3]],
    })
    expect(engine.checkIsSuperOver()).toBe(false)
  })
})

describe('a tie', () => {
  async function tie() {
    await newMatch({ seriesType: 'Ten10', overs: 1 })
    await open()
    await over(3)
    await engine.onClickStartNextInnings()
    await open(201, 202, 101)
    await over(2)
    expect(engine.checkIsSuperOver()).toBe(false)
    await engine.deleteBall()
    await play('G1')
    expect(engine.checkIsSuperOver()).toBe(true)
  }

  test('leads to super overs, each with its own score, whoever bats first', async () => {
    await tie()

    startSuperOver(session(), 2)
    await open(201, 202, 101)
    await play('G0 Wd1 G0 G0 G0 G0 G1')
    expect([match().currentInningsNumber, score(1)]).toEqual([1, '2/0 (1.0)'])
    await engine.onClickStartNextInnings()
    expect(match().battingTeamName).toBe('Lions')
    await open(101, 102, 201)
    await over(2)
    expect([match().currentInningsNumber, score(1), score(2)]).toEqual([2, '2/0 (1.0)', '2/0 (1.0)'])
    expect(engine.checkIsSuperOver()).toBe(true)

    startSuperOver(session(), 1)
    await engine.deleteBall()
    expect([service.bodies('deleteBalls').length, engine.checkIsSuperOver()]).toEqual([1, true])
    startSuperOver(session(), 1)
    await open(103, 104, 203)
    expect([score(1), lastBall().over]).toEqual(['0/0 (1.1)', 1])
    await over(4)
    // The other side bats from its first record on, not from the sixth ball.
    expect([match().currentInningsNumber, match().battingTeamName]).toEqual([1, 'Lions'])
    await engine.onClickStartNextInnings()
    await open(203, 204, 103)
    expect([match().currentInningsNumber, match().battingTeamName]).toEqual([2, 'Tigers'])
    await play('G1')
    expect([score(1), score(2), batters()[0]]).toEqual(['4/0 (2.0)', '1/0 (1.1)', '204: 0 (0)'])

    // Its records alone bring a super over back after a load.
    session().dispatch(setIsSuperOverClicked(false))
    await loadMatch()
    expect([match().isSuperOverClicked, score(1), score(2)]).toEqual([true, '4/0 (2.0)', '1/0 (1.1)'])
  })

  test('a note without a batter leaves the side of a super over at the crease', async () => {
    await tie()
    const sideAfterNote = async () => {
      await engine.createBall({ ballType: 'No Count Ball', comment: 'Drinks' })
      return match().battingTeamName
    }
    startSuperOver(session(), 1)
    expect(await sideAfterNote()).toBe('Lions')
    await open(101, 102, 201)
    await play('G0(b 101)')
    expect(await sideAfterNote()).toBe('Lions')
    await play('G0 G0 G0 G0 G0')
    await engine.onClickStartNextInnings()
    expect(await sideAfterNote()).toBe('Tigers')
  })

  test('fillers belong to the super over that they complete, which has six balls in any match', async () => {
    await tie()
    setActionsData(session(), { ballsPerOver: 8 })
    startSuperOver(session(), 1)
    await open(101, 102, 201)
    await play('G0 G0')
    await engine.endOver()
    const superOver = deliveries().filter(({ isSuperOver }) => isSuperOver === 1)
    expect(superOver.map(({ ball }) => ball)).toEqual([1, 2, 3, 4, 5, 6])
    expect(score()).toBe('0/0 (1.0)')
  })

  test('a correction of the bowler in a super over leaves the match before it alone', async () => {
    await tie()
    startSuperOver(session(), 1)
    await open(101, 102, 201)
    await play('G0')
    await engine.editBowlerAndPrevBowler({ newPlayerId: 205, playerRole: 'Select Bowler', selectedOver: 'All Overs' })
    const bowlers = deliveries().map(({ bowler }) => bowler)
    expect(bowlers).toEqual([201, 201, 201, 201, 201, 201, 205])
  })
})

test.each([
  // The chase, the revised target and overs, and whether a super over is due
  ['one short of the target when the overs are done', 'G6 G0 G0 G0 G0 G3', 10, 1, true],
  ['one short of it with a ball left', 'G6 G0 G0 G0 G3', 10, 1, false],
  ['two short of it', 'G6 G0 G0 G0 G0 G2', 10, 1, false],
])('rain: %s', async (_, chase, t2Target, t2RevisedOvers, isDue) => {
  await newMatch({ seriesType: 'Ten10', overs: 2 })
  await open()
  await play('G6 G6')
  Object.assign(service.match, { isDls: true, t2Target, t2RevisedOvers })
  await loadMatch()
  await engine.onClickStartNextInnings()
  expect(service.asked.some(({ path }) => path.endsWith('/dlTargetInning1'))).toBe(true)
  await open(201, 202, 101)
  await play(chase)
  expect(engine.checkIsSuperOver()).toBe(isDue)
})

test('"100b" has overs of five, and a tie after its last ball', async () => {
  await newMatch({ seriesType: '100b', overs: 1 })
  expect(session().continueScoring.ballsPerOver).toBe(5)
  await open()
  await play('G0 G0 G0 G0 G1')
  expect(score()).toBe('1/0 (1.0)')
  await engine.onClickStartNextInnings()
  await open(201, 202, 101)
  await play('G0 G0 G0 G1')
  expect(engine.checkIsSuperOver()).toBe(false)
  await play('G0')
  expect(engine.checkIsSuperOver()).toBe(true)
})

test('a bowler may bowl a fifth of the overs', async () => {
  await newMatch({ overs: 10 })
  await open()
  await over()
  await bowl(201)
  await play('G0 G0 G0 G0 G0')
  expect(engine.checkBowlerMaxOvers({ bowlerId: 201 })).toBe(false)
  await play('G0')
  expect(engine.checkBowlerMaxOvers({ bowlerId: 201 })).toBe(true)
  await run(103)
})
