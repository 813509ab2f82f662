/*
 * Checks `replaceKeepers` against a fake service: the order and wording of the comments, and that
 * none is added after a refusal or once another match is open.
 */
import { service } from '#/scoring/engine/testing/fakeService'
import { match, newMatch, open, pickMatch, play, score, session } from '#/scoring/engine/testing/scorer'

import { replaceKeepers } from './keepers'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/**
 * Picks out the comments on keepers, so the balls played in between don't count.
 */
const changes = () =>
  match().currentInningsBalls.filter(({ ballRequestFrom }) => ballRequestFrom === 'wicketKeeperComment')

beforeEach(async () => {
  // Team 2 starts with keeper 0, which matches no player, so its comment has an empty name after
  // 'from'.
  await newMatch({ team1WicketKeeper: 101, team2WicketKeeper: 0 })
  await open()
  await play('G4')
})

test('the followers hear of the new keepers in the order of the choices, and play goes on', async () => {
  expect(await replaceKeepers(session(), { team2WicketKeeper: '203', team1WicketKeeper: '102' })).toBe(true)
  const body = { matchID: 345, team2WicketKeeper: '203', team1WicketKeeper: '102' }
  // Compared as text because `toEqual` ignores the order of keys, and that order is what the test
  // is about.
  expect(JSON.stringify(service.bodies('saveLiveMatchInfo').at(-1))).toBe(JSON.stringify(body))
  expect(changes().map(({ comment }) => comment)).toEqual([
    'Tigers has changed the wicket-keeper from   to  B3',
    'Lions has changed the wicket-keeper from  A1 to  A2',
  ])
  await play('G1')
  expect(score()).toBe('5/0 (0.2)')
})

test('they hear nothing of keepers whom the service refuses', async () => {
  service.misbehave = () => ({ reply: { responseState: false, errorMessage: 'Not now.' } })
  expect(await replaceKeepers(session(), { team2WicketKeeper: '203' })).toBe(false)
  expect(changes()).toEqual([])
})

test('another match that the scorer has opened meanwhile gets no word of them', async () => {
  let answer = () => {}
  const answersAfter = new Promise<void>((resolve) => (answer = resolve))
  // Just the save is held back, so the other match is already open when its answer arrives.
  service.misbehave = (path) => (path.endsWith('/saveLiveMatchInfo') ? { answersAfter } : {})
  const change = replaceKeepers(session(), { team2WicketKeeper: '203' })
  service.match = { ...service.match, matchId: 777 }
  await pickMatch()
  answer()
  await change
  expect(changes()).toEqual([])
})
