import { ALL_OVERS, CURRENT_BALL, CURRENT_OVER } from '#/core/strings'
import { deletePastBall } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import {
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
} from '#/scoring/engine/testing/scorer'

import {
  addBall,
  ballAt,
  formOf,
  inningsToEdit,
  overwriteBall,
  saveCorrection,
  withPlayer,
  type BallForm,
  type Scope,
} from './corrections'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const thisBall: Scope = { isAllBalls: false, bowler: CURRENT_BALL }
const correct = (ball: number, form: Partial<BallForm>, scope = thisBall) =>
  saveCorrection(deliveries(1)[ball]!, { ...formOf(deliveries(1)[ball]!), ...form }, scope)

/** The service has what the scorer sees, and working it out again changes nothing. */
function expectAgreement() {
  expect(service.scorebook()).toEqual(match().ballsData)
  const before = [score(), ...batters(), bowling()]
  engine.calculateCurrentInningsData()
  expect([score(), ...batters(), bowling()]).toEqual(before)
}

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
  expect(deliveries(1)[1]).toMatchObject({
    isFour: !form.runs,
    isSix: form.runs === '6',
    ballRequestFrom: 'EditBallApp',
  })
})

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

test('the dismissal follows a change of the players', () => {
  const form = { ...formOf(deliveries(1)[1]!), outMethod: 'ct', outPerson: 102, wicketTaker1: 201, wicketTaker2: 205 }
  expect(withPlayer(form, 'bowler', 203)).toEqual({ ...form, bowler: 203, wicketTaker1: 203 })
  expect(withPlayer(form, 'batsman', 104)).toEqual({ ...form, batsman: 104, outPerson: 104 })
})

test('another batter has faced all the balls of the one on strike, in his own innings only', async () => {
  await correct(0, { batsman: 103 }, { isAllBalls: true, bowler: CURRENT_BALL })
  const names = match().ballsData.inning1Balls.flatMap(({ batsman, runner }) => [batsman, runner])
  expect(names).not.toContain(101)
  expect(batters().join()).toContain('103: ')
})

test('a ball that was bowled in the innings before is taken out, and another one is written down', async () => {
  await engine.onClickStartNextInnings()
  await open(201, 202, 101)
  await play('G1')
  await deletePastBall(deliveries(1)[1]!)
  expect([score(1), score(2), match().currentInningsNumber]).toEqual(['3/0 (1.2)', '1/0 (0.1)', 2])
  expect(service.bodies('deleteBalls').at(-1)).toMatchObject({ isDeleted: true, inningsNumber: 1, ballInstance: [1] })

  const place = { inningsNumber: 1, over: 0, ball: 2 }
  expect(ballAt(match(), 1, 0, 2)).toBeUndefined()
  await addBall(place, { ...formOf(deliveries(1)[0]!), runs: '6' })
  expect([score(1), score(2)]).toEqual(['9/0 (1.2)', '1/0 (0.1)'])
  await overwriteBall(ballAt(match(), 1, 0, 2)!, { ...formOf(deliveries(1)[0]!), runs: '1', ballType: 'Wide' })
  expect(score(1)).toBe('4/0 (1.2)')
  expect(inningsToEdit(match())).toEqual([1, 2])
})
