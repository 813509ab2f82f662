/*
 * Plays the saving of a toss against a fake service, starting from a match whose opening players
 * are already chosen. The cases are a toss that swaps the sides, one whose answer arrives late,
 * and one that is refused. The fake keeps its match in shared state, and the tests swap its sides
 * themselves to imitate what the service does after a toss.
 */
import { setChangeTossState } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { batters, match, newMatch, open, play, score, session } from '#/scoring/engine/testing/scorer'

import { openMatch } from '../live/openMatch'
import { saveToss } from './saveToss'

// Jest lifts this above the imports, so the modules loaded there already get the fixed token.
jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/** The service puts the side that bats first in the first place. */
function tigersBatFirst() {
  // The first side's fields are taken out before the assignment below overwrites them; otherwise
  // both places would end up with the same team.
  const { teamOne, teamOneName, players1, players1BattingOrder, ...others } = service.match
  Object.assign(service.match, {
    teamOne: others.teamTwo,
    teamOneName: others.teamTwoName,
    players1: others.players2,
    players1BattingOrder: others.players2BattingOrder,
    teamTwo: teamOne,
    teamTwoName: teamOneName,
    players2: players1,
    players2BattingOrder: players1BattingOrder,
    tossWon: 1,
  })
}

test('players who were chosen before the sides changed places are taken back', async () => {
  await newMatch()
  await open()
  // Set to true first, so that the false expected below can only come from the saved toss.
  session().dispatch(setChangeTossState(true))
  // The swap comes before the call, because saveToss loads the match again as soon as the service
  // has accepted.
  tigersBatFirst()
  // Team 1 wins and sends team 2 in to bat.
  await saveToss(session(), { winner: 1, batsFirst: 2 })

  expect(service.bodies('saveLiveMatchInfo')).toEqual([{ battingFirst: 2, matchID: 345, tossWon: 1 }])
  expect(match()).toMatchObject({ battingTeamName: 'Tigers', isChangeTossRequested: false })
  expect([match().striker.id, match().currentInningsBalls]).toEqual([null, []])
  expect(service.balls.size).toBe(0)
})

test('they are taken back also when the scorer comes back to the match before the toss is answered', async () => {
  await newMatch()
  await open()
  // The executor of a promise runs at once, so arrive is the real resolver before it is first
  // used. The empty function satisfies the compiler.
  let arrive = () => {}
  const answersAfter = new Promise<void>((resolve) => (arrive = resolve))
  service.misbehave = () => ({ answersAfter })
  // Not awaited on purpose: the toss stays open while the match is loaded again and a ball is
  // bowled.
  const toss = saveToss(session(), { winner: 1, batsFirst: 2 })
  tigersBatFirst()
  // From here on the service answers normally, so that opening the match is not held up as well.
  service.misbehave = () => ({})
  await openMatch(session())
  expect([match().battingTeamName, match().striker.id, match().bowler.id]).toEqual(['Tigers', null, null])

  await open(201, 202, 101)
  await play('G4')
  // The late answer comes after the first ball and must not wipe out the new batters or the four
  // runs.
  arrive()
  await toss
  expect([score(), ...batters()]).toEqual(['4/0 (0.1)', '201: 4 (1)', '202: 0 (0)'])
  expect(service.scorebook().inning1Balls).toHaveLength(4)
})

test('a toss that the service refuses changes nothing', async () => {
  await newMatch()
  await open()
  session().dispatch(setChangeTossState(true))
  service.misbehave = () => ({ reply: { responseState: false, errorMessage: 'No.' } })
  await saveToss(session(), { winner: 2, batsFirst: 2 })
  // The change is still requested, because saveToss clears the flag only after both the saving and
  // the loading have succeeded.
  expect(session().continueScoring).toMatchObject({ battingTeamName: 'Lions', isChangeTossRequested: true })
  expect(match().striker.id).toBe(101)
})
