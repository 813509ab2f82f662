import { service } from '#/scoring/engine/testing/fakeService'
import { engine, newMatch, open, play, setIsConnected } from '#/scoring/engine/testing/scorer'

import { endMatch } from './endMatch'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/** Ends the match and waits for what comes of it. */
const end = () => new Promise<void>((resolve) => void endMatch((isLoading) => !isLoading && resolve()))

test('a match is published without the ball that was taken back before the network returned', async () => {
  await newMatch()
  await open()
  await play('G1 G4')
  setIsConnected(false)
  service.misbehave = () => ({ isLost: true })
  await engine.deleteBall()
  setIsConnected(true)
  await end()
  expect(service.bodies('saveLiveMatchInfo')).toEqual([])

  service.misbehave = () => ({})
  await end()
  expect(service.bodies('saveLiveMatchInfo')).toEqual([{ isComplete: 1, matchID: 345 }])
  expect([...service.balls.values()].map(({ runs }) => runs)).toEqual([0, 0, 0, 1])
})
