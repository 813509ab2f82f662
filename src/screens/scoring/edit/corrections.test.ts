/*
 * Runs corrections, deletions and additions of past balls through the scoring engine against a
 * fake service, and checks scores, players and announcements. Each test starts from the same eight
 * deliveries, worth 7/0 after 1.2 overs, and changes them by their index in deliveries(1). After
 * each test the service's scorebook must equal the app's, and a fresh calculation must give the
 * same scoreboard, so a test that leaves the two apart fails even if its own checks pass.
 */
import { ALL_OVERS, CURRENT_BALL, CURRENT_OVER } from '#/core/strings'
import { deletePastBall, isBatterComing, isBowlerComing, type BallType } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import {
  bat,
  batters,
  bowl,
  bowling,
  deliveries,
  engine,
  loadMatch,
  match,
  newMatch,
  open,
  play,
  score,
  session,
} from '#/scoring/engine/testing/scorer'

import {
  addBall,
  ballAt,
  formOf,
  inningsToEdit,
  overwriteBall,
  teammates,
  saveCorrection,
  withPlayer,
  type BallForm,
  type Scope,
} from './corrections'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const thisBall: Scope = { isAllBalls: false, bowler: CURRENT_BALL }
/**
 * The index counts deliveries from 0 across the overs: 1 is the four and 7 the two that ends the
 * set-up. Fields that a test leaves out keep what the ball has.
 */
const correct = (ball: number, form: Partial<BallForm>, scope = thisBall) =>
  saveCorrection(session(), deliveries(1)[ball]!, { ...formOf(deliveries(1)[ball]!), ...form }, scope)

/** The service has what the scorer sees, and working it out again changes nothing. */
function expectAgreement() {
  expect(service.scorebook()).toEqual(match().ballsData)
  // Has to be read before the recalculation, or the scoreboard would be compared with itself.
  const before = [score(), ...batters(), bowling()]
  engine.calculateCurrentInningsData()
  expect([score(), ...batters(), bowling()]).toEqual(before)
}

// Batter 101 takes a single and 102 hits the four; after the change of ends 101 faces the second
// over, from bowler 202. The tests about strike and bowlers rest on this order.
beforeEach(async () => {
  await newMatch()
  await open()
  await play('G1 G4 G0 G0 G0 G0')
  await bowl(202)
  await play('G0 G2')
})
afterEach(expectAgreement)

test.each<[string, Partial<BallForm>, string]>([
  ['a four was a six', { runs: '6' }, '9/0 (1.2)'],
  ['five runs are no boundary', { runs: '5' }, '8/0 (1.2)'],
  ['a ball brought a wicket', { outMethod: 'b', outPerson: 102, wicketTaker1: 201 }, '7/1 (1.2)'],
])('%s', async (_, form, total) => {
  await correct(1, form)
  expect(score()).toBe(total)
  // The wicket case names no runs, so the ball keeps its 4 and stays a four. The other two type
  // new runs, and the boundary is worked out again.
  expect(deliveries(1)[1]).toMatchObject({
    isFour: !form.runs,
    isSix: form.runs === '6',
    ballRequestFrom: 'EditBallApp',
  })
})

// 101 is on strike after the set-up. Three runs off the last ball instead of two send him to the
// other end; a single put into an earlier ball leaves the present ends alone.
test.each<[string, (ball: number) => Promise<unknown>, string[]]>([
  ['the last ball brought a single more', (last) => correct(last, { runs: '3' }), ['102', '101']],
  ['the last ball was none', (last) => deletePastBall(session(), deliveries(1)[last]!), ['101', '102']],
  ['a ball before it brought a single', () => correct(3, { runs: '1' }), ['101', '102']],
])('%s: the right batter is on strike', async (_, change, ends) => {
  // The first three characters of a batter's line are his id.
  const atEnds = () => batters().map((batter) => batter.slice(0, 3))
  await change(deliveries(1).length - 1)
  expect(atEnds()).toEqual(ends)
  // Ends that the scorer has changed since then stay so.
  engine.swapEnds()
  await correct(1, { runs: '2' })
  expect(atEnds()).toEqual([...ends].reverse())
  engine.swapEnds()
})

test('the next innings goes on when a ball is put right before its first one', async () => {
  await engine.onClickStartNextInnings()
  await correct(1, { runs: '6' })
  await deletePastBall(session(), deliveries(1)[0]!)
  await addBall(session(), { inningsNumber: 1, over: 0, ball: 1 }, { ...formOf(deliveries(1)[0]!), runs: '3' })
  // The six makes 7 into 9, the deleted single leaves 8, and the three added in its place gives
  // 11. Innings 2 stays the current one although it has no ball yet.
  expect([match().currentInningsNumber, match().battingTeamName, score(1)]).toEqual([2, 'Tigers', '11/0 (1.2)'])
  await open(201, 202, 101)
})

test('a run-up to the next ball goes when this one has to be bowled again, and nothing else goes', async () => {
  await engine.createBall({ ballType: 'Wide', runs: 1 })
  await engine.createBall({ ballType: 'Bowler Run-up Start' })
  // Index 7 is the second ball of its over, and the run-up belongs to the third. As a wide it has
  // to be bowled again, so the run-up is dropped, while the wide that was already bowled after it
  // stays.
  await correct(7, { ballType: 'Wide' })
  expect(
    deliveries(1)
      .map(({ ballType }) => ballType)
      .slice(6),
  ).toEqual(['Good Ball', 'Wide', 'Wide'])

  await engine.createBall({ ballType: 'Bowler Run-up Start' })
  const { length } = deliveries(1)
  await engine.onClickStartNextInnings()
  await open(201, 202, 101)
  await play('G4')
  await correct(length - 2, { ballType: 'Bye' })
  // The search for a run-up looks at the innings of the corrected ball alone, so the four in
  // innings 2 isn't touched.
  expect(score(2)).toBe('4/0 (0.1)')
})

// A no-ball is one of its runs.
test.each<[ballType: BallType, runs: string, isFour: boolean, isSix: boolean]>([
  ['Bye', '4', false, false],
  ['No Ball of Bat', '5', true, false],
  ['No Ball of Bat', '6', false, false],
  ['No Ball of Bat', '7', false, true],
])(
  'a delivery changed to "%s" with %s runs is the boundary that it looks like',
  async (ballType, runs, ...boundary) => {
    // For the bye the typed 4 equals the runs already there, so the runs stay and just the
    // boundary goes. The no-balls have new runs: 5 is a four and one more, 7 a six and one more,
    // and 6 is neither.
    await correct(1, { ballType, runs })
    expect(deliveries(1)[1]).toMatchObject({ runs: Number(runs), isFour: boundary[0], isSix: boundary[1] })
  },
)

test('a refused correction is taken back and takes no ball along', async () => {
  const opened = deliveries(1).at(-1)!
  service.misbehave = (path) => (path.endsWith('/saveBalls') ? { reply: { errorCode: 'IPE500' } } : {})
  // The form was opened before the service had the ball.
  const outcome = await saveCorrection(session(), { ...opened, ballId: 0 }, { ...formOf(opened), runs: '4' }, thisBall)
  service.misbehave = () => ({})
  // Four runs instead of two would have made 9/0; the refusal brings back 7/0, with all the balls
  // still there.
  expect([outcome, score()]).toEqual(['Not saved', '7/0 (1.2)'])
})

// The two wider scopes give the same bowlers here, since 201 bowled in the first over alone. The
// next test tells them apart.
test.each<[string, Scope['bowler'], string, number[]]>([
  ['one ball', CURRENT_BALL, 'stays', [203, 201, 201, 201, 201, 201, 202, 202]],
  ['the over', CURRENT_OVER, 'changes', [203, 203, 203, 203, 203, 203, 202, 202]],
  ['all overs', ALL_OVERS, 'changes', [203, 203, 203, 203, 203, 203, 202, 202]],
])('another one bowled %s: his announcement %s', async (_, bowler, announcement, bowlers) => {
  // What else the scorer changes is saved too.
  await correct(0, { bowler: 203, runs: '3' }, { isAllBalls: false, bowler })
  expect(deliveries(1).map((ball) => ball.bowler)).toEqual(bowlers)
  expect(score()).toBe('9/0 (1.2)')
  const announced = match().ballsData.inning1Balls.some(({ comment }) => comment.includes('B3'))
  expect(announced).toBe(announcement === 'changes')
})

test.each<[string, Scope['bowler'], string[]]>([
  ['the over', CURRENT_OVER, ['B3', 'Khan', 'Khan']],
  ['all overs', ALL_OVERS, ['B3', 'Khan', 'B3']],
])('another one bowled %s: his announcements there change, and no namesake’s', async (_, bowler, announced) => {
  Object.assign(service.match.players2!, { 201: 'Khan', 202: 'Khan' })
  // Starts the match over, so that the announcements are written with the name that 201 and 202
  // now share.
  await newMatch({ players2: service.match.players2 })
  await open()
  await play('G0 G0 G0 G0 G0 G0')
  await bowl(202)
  await play('G0 G0 G0 G0 G0 G0')
  await bowl(201)
  await correct(0, { bowler: 203 }, { isAllBalls: false, bowler })
  // The announcements are of 201, 202 and 201 again. The middle one reads the same but belongs to
  // 202, so replacing by name alone would change it too.
  const attack = match().ballsData.inning1Balls.filter(isBowlerComing)
  expect(attack.map(({ comment }) => /<b>(.*)<\/b>/.exec(comment)![1])).toEqual(announced)
})

test('what the replaced bowler caught in the overs of others stays his', async () => {
  await play('G0(ct 102)')
  await correct(8, { wicketTaker1: 201 })
  // 201 is replaced as the bowler of his own over, but ball 8 was bowled by 202, and there he is
  // the one who took the catch.
  await correct(0, { bowler: 203 }, { isAllBalls: false, bowler: ALL_OVERS })
  expect(deliveries(1)[8]).toMatchObject({ bowler: 202, wicketTaker1: 201 })
  await bat(103)
})

test('the dismissal follows a change of the players', () => {
  const form = { ...formOf(deliveries(1)[1]!), outMethod: 'ct', outPerson: 102, wicketTaker1: 201, wicketTaker2: 205 }
  // 201 is both bowler and first wicket taker here, so both fields change; 205 isn't the bowler
  // and stays.
  expect(withPlayer(form, 'bowler', 203)).toEqual({ ...form, bowler: 203, wicketTaker1: 203 })
  expect(withPlayer(form, 'batsman', 104)).toEqual({ ...form, batsman: 104, outPerson: 104 })
  // 101 is already the runner, so the two change places. The one who is out stays 102, now at the
  // other end.
  expect(withPlayer(form, 'batsman', 101)).toEqual({ ...form, batsman: 101, runner: 102 })
})

test('another batter has faced all the balls of the one on strike, in his own innings only', async () => {
  await correct(0, { batsman: 103 }, { isAllBalls: true, bowler: CURRENT_BALL })
  // Both ends are gathered, because 101 was also the runner while 102 faced.
  const names = match().ballsData.inning1Balls.flatMap(({ batsman, runner }) => [batsman, runner])
  expect(names).not.toContain(101)
  expect(batters().join()).toContain('103: ')
})

test('of two namesakes at the crease only the one who didn’t bat is renamed', async () => {
  await newMatch({ players1: { ...service.match.players1, 101: 'Khan', 102: 'Khan' } })
  await open()
  await play('G0')
  // Only the runner differs from the record, so 102 alone is replaced, although 101 has the same
  // name.
  await correct(0, { runner: 103 }, { isAllBalls: true, bowler: CURRENT_BALL })
  const announced = match().ballsData.inning1Balls.filter(isBatterComing)
  expect(announced.map(({ comment }) => comment)).toEqual([
    '<b>Khan</b>, comes to the crease.',
    '<b>A3</b>, comes to the crease.',
  ])
})

test('a ball that was bowled in the innings before is taken out, and another one is written down', async () => {
  await engine.onClickStartNextInnings()
  await open(201, 202, 101)
  await play('G1')
  await deletePastBall(session(), deliveries(1)[1]!)
  // Without the four, 7 becomes 3. The overs still read 1.2, although seven deliveries are left.
  expect([score(1), score(2), match().currentInningsNumber]).toEqual(['3/0 (1.2)', '1/0 (0.1)', 2])
  expect(service.bodies('deleteBalls').at(-1)).toMatchObject({ isDeleted: true, inningsNumber: 1, ballInstance: [1] })

  // Overs count from 0 and balls from 1, so this is the place of the deleted four.
  const place = { inningsNumber: 1, over: 0, ball: 2 }
  expect(ballAt(match(), 1, 0, 2)).toBeUndefined()
  await addBall(session(), place, { ...formOf(deliveries(1)[0]!), runs: '6' })
  expect([score(1), score(2)]).toEqual(['9/0 (1.2)', '1/0 (0.1)'])
  await overwriteBall(session(), ballAt(match(), 1, 0, 2)!, {
    ...formOf(deliveries(1)[0]!),
    runs: '1',
    ballType: 'Wide',
  })
  // The wide replaces the six and brings one run in all: 3 + 1 = 4.
  expect(score(1)).toBe('4/0 (1.2)')
  expect(inningsToEdit(match())).toEqual([1, 2])
})

test('a ball that is written down beside a note stands in one place, here and at the service', async () => {
  await play(`No0(mk ${match().striker.id})`)
  await bat(103)
  await play('G1')
  // Kept before the deletion, since the same ball is written down again from it.
  const missed = deliveries(1).at(-1)!
  await deletePastBall(session(), missed)
  await addBall(session(), { inningsNumber: 1, over: 1, ball: 3 }, formOf(missed))
  // The ball written down again comes first with instance 1, and the two notes follow with 2. The
  // check after each test compares this order with the service's.
  expect(
    match()
      .ballsData.inning1Balls.slice(-3)
      .map(({ ballType, ballInstance }) => [ballType, ballInstance]),
  ).toEqual([
    ['Good Ball', 1],
    ['No Count Ball', 2],
    ['Auto Comment Ball', 2],
  ])
})

test('the number of a ball means the legal one, not the wide before it nor a penalty', async () => {
  await play('Wd1 G1 Plus5')
  // The wide and the good ball after it share the number 3, and the legal one is preferred. The
  // penalty isn't a delivery, so number 4 finds nothing.
  expect(ballAt(match(), 1, 1, 3)).toMatchObject({ ballType: 'Good Ball' })
  expect(ballAt(match(), 1, 1, 4)).toBeUndefined()
})

test('the balls of a player who has left the match are still his and his team’s', async () => {
  const { players1, ...details } = service.match
  const { 101: _, 102: name, ...others } = players1!
  // Covers two ways out of the team list: 102 moves to the players who don't play, and 101 is left
  // just as the impact player who went out. With both gone, the list begins with 103.
  service.match = { ...details, players1: others, nonPlayingPlayers1: { 102: name! }, impactPlayerTeam1Out: 101 }
  await loadMatch()
  for (const player of [101, 102]) expect(teammates(match(), player)[0]).toEqual({ id: 103, value: 'A3' })
  expect([match().striker.name, match().nonStriker.name]).toEqual(['A1', 'A2'])
})
