/*
 * Checks `substitute` against a fake service: what it saves, the comment it adds, and that neither
 * a refusal nor a change of match in mid-request lets a comment through.
 */
import { service } from '#/scoring/engine/testing/fakeService'
import { lastBall, match, newMatch, open, pickMatch, play, score, session } from '#/scoring/engine/testing/scorer'

import { substitute } from './impactPlayer'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const saved = () => service.bodies('saveLiveMatchInfo')

beforeEach(async () => {
  await newMatch({ nonPlayingPlayers2: { 212: 'B12' } })
  await open()
  await play('G4')
})

test('a player comes in for another one, and the followers hear of it', async () => {
  expect(await substitute(session(), { team: 2, comesIn: '212', leaves: '205' })).toBe(true)
  expect(saved()).toEqual([{ impactPlayerIn: '212', impactPlayerOut: '205', matchID: 345, teamId: 2 }])
  expect(lastBall().comment).toBe('B12, comes in as impact player replacing B5')
  // The comment doesn't use up a delivery: the 4 from `beforeEach` and this 1 make 5 runs in two
  // balls, hence 0.2.
  await play('G1')
  expect(score()).toBe('5/0 (0.2)')
})

test('the followers hear nothing of a player whom the service refuses', async () => {
  service.misbehave = () => ({ reply: { responseState: false, errorMessage: 'Not now.' } })
  expect(await substitute(session(), { team: 2, comesIn: '212', leaves: '205' })).toBe(false)
  // The last ball is still the four from `beforeEach`, so no comment has followed it.
  expect(lastBall().runs).toBe(4)
})

test.each(['saveLiveMatchInfo', 'getLiveMatchInfo'])(
  'a match that the scorer opens during %s gets no word of it',
  async (request) => {
    let answer = () => {}
    const answersAfter = new Promise<void>((resolve) => (answer = resolve))
    // Only the reply to the named request is held back, until `answer` runs after match 777 has
    // been opened. That match starts without balls, so a stray comment would show.
    service.misbehave = (path) => (path.endsWith(`/${request}`) ? { answersAfter } : {})
    const change = substitute(session(), { team: 2, comesIn: '212', leaves: '205' })
    await new Promise(setImmediate)
    service.misbehave = () => ({})
    service.match = { ...service.match, matchId: 777 }
    service.balls.clear()
    await pickMatch()
    answer()
    await change
    expect(match().ballsData.inning1Balls).toEqual([])
  },
)
