import { waitFor } from '@testing-library/react-native'

import { getState } from '#/core/state/storeRef'
import { startSuperOver } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { engine, match, newMatch, open, play, session, setIsConnected } from '#/scoring/engine/testing/scorer'

import { beginBreak } from '../../actions/liveMatch'
import { endMatch, endMatchWithWinner } from './endMatch'
import { endScoringSession } from './innings'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/** Ends the match, with a winner where play names none, and waits for what comes of it. */
const end = (winner?: number) =>
  new Promise<void>((resolve) => {
    const setIsLoading = (isLoading: boolean) => !isLoading && resolve()
    void (winner === undefined
      ? endMatch(session(), setIsLoading)
      : endMatchWithWinner(session(), winner, setIsLoading))
  })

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

test('a super over goes on until its winner is saved', async () => {
  await newMatch()
  startSuperOver(session(), 1)
  await open()
  service.misbehave = () => ({ reply: { responseState: false, errorMessage: 'No.' } })
  await end(2)
  expect(match().isSuperOverClicked).toBe(true)

  service.misbehave = () => ({})
  await end(0)
  const ending = { isComplete: 1, matchID: 345, abandoneType: 'superover' }
  expect(service.bodies('saveLiveMatchInfo')).toEqual([
    { ...ending, winner: 2 },
    { ...ending, winner: 0 },
  ])
})

test.each<[string, () => unknown]>([
  [
    'the session ends',
    () =>
      endScoringSession(
        session(),
        () => {},
        () => {},
      ),
  ],
  ['a break begins', () => beginBreak(session(), 'Lunch')],
])('whoever scores next needs all balls before %s', async (_, handOver) => {
  await newMatch()
  await open()
  service.misbehave = (path) => ({ isLost: path.endsWith('/saveBalls') })
  await play('G4')
  service.asked.length = 0
  await handOver()
  await waitFor(() => expect(getState().noInternetSlice.message).toContain('There are some unsaved balls'))
  expect(service.asked.map(({ path }) => path.split('/').at(-1))).toEqual(['getBalls', 'getLiveMatchInfo', 'saveBalls'])
})

test('who leaves the match before an answer comes hears nothing of a failure that nobody knows of', async () => {
  await newMatch()
  await open()
  service.misbehave = (path) => (path.endsWith('/endScorerSession') ? { answersAfter: new Promise(() => {}) } : {})
  const ended = new Promise<void>((resolve) =>
    endScoringSession(
      session(),
      (isLoading) => !isLoading && resolve(),
      () => {},
    ),
  )
  await waitFor(() => expect(service.bodies('endScorerSession')).toHaveLength(1))
  session().loader.close()
  await ended
  expect(getState().error.isErrorModalOpen).toBe(false)
})
