import { setActionsData, setIsBowlerRetired, setShowBowlerRunup, type BallEntry } from '.'
import { service } from './testing/fakeService'
import {
  bat,
  batters,
  bowl,
  bowling,
  deliveries,
  engine,
  match,
  newMatch,
  open,
  play,
  score,
  session,
} from './testing/scorer'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const runupStart: BallEntry = { ballType: 'Bowler Run-up Start' }
const runupStop: BallEntry = { ballType: 'Bowler Run-up Stop' }
const note: BallEntry = { ballType: 'No Count Ball', ballRequestFrom: 'drsUmpireReview', comment: 'DRS' }

const types = () => deliveries().map(({ ballType }) => ballType)
const comments = () => match().ballsData.inning1Balls.flatMap(({ comment }) => comment || [])

describe('undo takes back', () => {
  test.each<[string, (string | BallEntry)[], string[]]>([
    ['a delivery with its run-up', [runupStart, 'G1', runupStart, 'G1'], ['Bowler Run-up Start', 'Good Ball']],
    ['the end of a run-up that came to nothing', ['G1', runupStart, runupStop], ['Good Ball', 'Bowler Run-up Start']],
    ['a run-up that has just begun', ['G1', runupStart], ['Good Ball']],
    ['a review and not the wide before it', ['Wd1', runupStart, 'Wd1', note], ['Wide', 'Bowler Run-up Start', 'Wide']],
    ['a note and not the delivery before it', ['G1', 'Wd1', 'No0'], ['Good Ball', 'Wide']],
  ])('%s', async (_, entries, left) => {
    await newMatch()
    await open()
    for (const entry of entries) await (typeof entry === 'string' ? play(entry) : engine.createBall(entry))
    await engine.deleteBall()
    expect(types()).toEqual(left)
  })

  test('fillers only when nothing was bowled after them', async () => {
    await newMatch()
    await open()
    await play('G0 G0 G0 G0')
    await engine.endOver()
    await play('G1')
    await engine.deleteBall()
    expect(score()).toBe('0/0 (1.0)')
    await engine.deleteBall()
    expect(score()).toBe('0/0 (0.4)')
  })

  test('the batter who came in, and then the wicket', async () => {
    await newMatch()
    await open()
    await play('G1 G0(b 102)')
    await bat(103)
    await engine.deleteBall()
    expect(batters()).toEqual(['nobody', '101: 1 (1)'])
    await engine.deleteBall()
    expect([score(), ...batters()]).toEqual(['1/0 (0.1)', '102: 0 (0)', '101: 1 (1)'])
  })
})

describe('replacing a batter', () => {
  test('moves his records and his announcement to the other one, also what comes in meanwhile', async () => {
    await newMatch()
    await open()
    await play('G4 G1 G2')
    const change = engine.editStrikerAndNonStriker({ newPlayerId: 105, playerRole: 'Select Runner' })
    const ball = play('G6')
    await Promise.all([change, ball])
    expect(batters()).toEqual(['102: 8 (2)', '105: 5 (2)'])
    expect(comments()).toContain('<b>A5</b>, comes to the crease.')
    expect(comments()).not.toContain('<b>A1</b>, comes to the crease.')
    const ids = service
      .bodies('saveBalls')
      .at(-1)!
      .map(({ clientId }) => clientId)
    expect(new Set(ids).size).toBe(ids.length)
    expect(service.scorebook()).toEqual(match().ballsData)
  })

  test('counts at once, and his career is told when it comes', async () => {
    await newMatch()
    await open()
    let answer = () => {}
    const answersAfter = new Promise<void>((resolve) => (answer = resolve))
    const battingStats = [{ matches: 9, runsScored: 80, innings: 8, notOuts: 0, highestScore: 31 }]
    service.misbehave = (path) =>
      path.endsWith('/getStats') ? { answersAfter, reply: { responseState: true, data: { battingStats } } } : {}
    const change = engine.editStrikerAndNonStriker({ newPlayerId: 105, playerRole: 'Select Batter' })
    await play('G4')
    expect([batters()[0], comments()[0]]).toEqual(['105: 4 (1)', '<b>A5</b>, comes to the crease.'])
    answer()
    await change
    expect(comments()[0]).toBe('<b>A5</b>, comes to the crease. </br> MAT:9 | RUNS:80 | AVG:10.00 | HR:31')
    expect(service.scorebook()).toEqual(match().ballsData)
  })

  test.each([
    ['Select Batter', ['A5', 'Khan']],
    ['Select Runner', ['Khan', 'A5']],
  ])('leaves his namesake alone: %s', async (playerRole, announced) => {
    await newMatch({ players1: { 101: 'Khan', 102: 'Khan', 105: 'A5' } })
    await open()
    await play('G0')
    await engine.editStrikerAndNonStriker({ newPlayerId: 105, playerRole })
    expect(comments().slice(0, 2)).toEqual(announced.map((name) => `<b>${name}</b>, comes to the crease.`))
  })
})

describe('replacing a bowler', () => {
  const replace = (newPlayerId: number, selectedOver = 'All Overs', playerRole = 'Select Bowler') =>
    engine.editBowlerAndPrevBowler({ newPlayerId, playerRole, selectedOver })

  test('works before his first ball', async () => {
    await newMatch()
    await open()
    await replace(202)
    expect(bowling()).toBe('202: 0-0-0-0')
    engine.calculateCurrentInningsData()
    expect(bowling()).toBe('202: 0-0-0-0')
  })

  test('for one over leaves his other overs to him', async () => {
    await newMatch()
    await open()
    await play('G0 G0 G0 G0 G0 G1')
    await bowl(202)
    await play('G0 G0 G0 G0 G0 G0')
    await bowl(201)
    await play('G1 G0(ct 102)')
    await replace(203, 'Current Over')
    expect(bowling()).toBe('203: 2-0-1-1')
    expect(deliveries().at(-1)).toMatchObject({ wicketTaker1: 203 })
    expect(bowling(engine.getSelectedBowlerData({ id: 201 }))).toBe('201: 6-0-1-0')
  })

  test('closes the run-up that he has begun, and leaves the strike alone', async () => {
    await newMatch()
    setActionsData(session(), { enableCaptureBallRunup: true })
    await open()
    await play('G1')
    await engine.createBall(runupStart)
    session().dispatch(setShowBowlerRunup(false))
    await replace(202)
    expect(deliveries().at(-1)).toMatchObject({ ballType: 'Bowler Run-up Stop', bowler: 201, ball: 2 })
    expect(bowling()).toBe('202: 1-0-1-0')
    expect(batters()[0]).toBe('102: 0 (0)')
  })

  test('holds when the ball after it is taken back', async () => {
    await newMatch()
    await open()
    await play('G0(b 101)')
    await bat(103)
    await play('G1')
    await replace(202)
    await engine.deleteBall()
    expect(bowling()).toBe('202: 1-0-0-1')
  })

  test.each([
    ['All Overs', ['B3', 'Khan', 'B3']],
    ['Current Over', ['Khan', 'Khan', 'B3']],
  ])('for "%s" announces the other one there, and leaves his namesake alone', async (scope, announced) => {
    await newMatch({ players2: { 201: 'Khan', 202: 'Khan', 203: 'B3' } })
    await open()
    await play('G0 G0 G0 G0 G0 G0')
    await bowl(202)
    await play('G0 G0 G0 G0 G0 G0')
    await bowl(201)
    await replace(203, scope)
    expect(comments().slice(2)).toEqual(announced.map((name) => `<b>${name}</b>, comes into the attack.`))
  })
})

test('a bowler who completes another one’s over finds the batters where they were', async () => {
  await newMatch()
  await open()
  await play('G0 G0 G1')
  session().dispatch(setIsBowlerRetired(true))
  await bowl(202)
  expect(batters()[0]).toBe('102: 0 (0)')
  await play('G0')
  expect(deliveries().at(-1)).toMatchObject({ over: 0, ball: 4, bowler: 202 })
})
