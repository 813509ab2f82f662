import { store } from '#/app/store'
import { getStoredValueForKey } from '#/core/storage'
import { backToHub, closeScreen } from '#/navigation/navigate'
import { setAllInningsData, setBallsPerOver } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { engine, loadMatch, match, newMatch, open, play, score, session } from '#/scoring/engine/testing/scorer'

import { pickers, type PickerName } from './dialogs/pickers'
import { isBusy } from '../live/isBusy'
import { countAsGoodBalls } from './extrasRule'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/navigation/navigate', () => ({
  closeScreen: jest.fn(),
  backToHub: jest.fn(),
  screenInFront: () => () => true,
}))

const options = () => session().actions.actionsData
const offered = (name: PickerName) => pickers[name].options(session()).map(({ id }) => id)

beforeEach(() => {
  jest.clearAllMocks()
  return newMatch()
})

test('what the scorer picks for the match holds at once and after a restart', async () => {
  pickers.runsForWide.pick(session(), 3)
  pickers.ballsPerOver.pick(session(), 8)
  pickers.maxBallsPerOver.pick(session(), 10)
  expect(closeScreen).toHaveBeenCalledTimes(3)
  const chosen = { wideBallRuns: '3', noballRuns: 1, ballsPerOver: 8, maxBallsPerOver: 10 }
  expect(options()).toMatchObject(chosen)
  expect(getStoredValueForKey('345Actions')).toEqual({ wideBallRuns: '3', ballsPerOver: 8, maxBallsPerOver: 10 })
  expect(match()).toMatchObject({ ballsPerOver: 8 })
  await loadMatch()
  expect(options()).toMatchObject(chosen)
})

test('the figures follow the length of an over at once', async () => {
  await open()
  await play('G0 G0 G0 G0')
  pickers.ballsPerOver.pick(session(), 4)
  expect([score(), match().bowler.maiden]).toEqual(['0/0 (1.0)', 1])
  pickers.ballsPerOver.pick(session(), 5)
  expect([score(), match().bowler.maiden]).toEqual(['0/0 (0.4)', 0])
})

test('overs that are as long as the most balls that one may have, are no longer cut short', () => {
  pickers.maxBallsPerOver.pick(session(), 8)
  pickers.ballsPerOver.pick(session(), 7)
  expect(options().maxBallsPerOver).toBe(8)
  pickers.ballsPerOver.pick(session(), 8)
  expect(options().maxBallsPerOver).toBeUndefined()
})

test('another rule for extras forgets the last overs that the old one left out', () => {
  countAsGoodBalls(session(), 'Wide')
  pickers.lastOversOfWides.pick(session(), 3)
  expect(options()).toMatchObject({ ignoreExtrasGoodBallType: 'Wide', ignoreWidesLastOvers: 3 })
  countAsGoodBalls(session(), 'Both')
  expect(options()).toMatchObject({ wideAsGoodBall: true, noBallAsGoodBall: true })
  expect(options().ignoreWidesLastOvers).toBeUndefined()
  expect(getStoredValueForKey('345Actions')).not.toHaveProperty('ignoreWidesLastOvers')
})

test('only numbers that can come into force are offered', () => {
  const overs = (text: string) =>
    session().dispatch(setAllInningsData({ ...match().allInningsData, firstInningsData: { overs: text } }))
  overs('0.0')
  expect(offered('maxOvers')).toHaveLength(100)
  overs('12.4')
  expect(offered('maxOvers')[0]).toBe(13)
  session().dispatch(setBallsPerOver(5))
  expect([offered('maxBallsPerOver')[0], offered('maxBallsPerOver').at(-1)]).toEqual([6, 20])
})

test.each([
  ['maxOvers', 15, { matchID: 345, overs: '15' }, closeScreen],
  ['matchStatus', 'Lunch', { matchID: 345, status: 'Lunch' }, backToHub],
] as const)('%s: the scorer leaves only when the service has taken the change', async (name, id, body, leave) => {
  service.misbehave = () => ({ reply: { responseState: false, errorMessage: 'Not now.' } })
  await pickers[name].pick(session(), id)
  expect(leave).not.toHaveBeenCalled()
  expect(store.getState().error).toMatchObject({ error: 'Not now.', isErrorModalOpen: true })

  service.misbehave = () => ({})
  await pickers[name].pick(session(), id)
  expect(leave).toHaveBeenCalled()
  expect(service.bodies('saveLiveMatchInfo').at(-1)).toEqual(body)
  expect(service.asked.at(-1)?.path).toContain('getLiveMatchInfo')
})

test('the service has every ball before play rests', async () => {
  await open()
  service.misbehave = () => ({ status: 500 })
  await play('G4')
  service.misbehave = () => ({})
  await pickers.matchStatus.pick(session(), 'Stumps')
  const asked = service.asked.map(({ path }) => path.split('/').at(-1))
  expect(asked.slice(-3)).toEqual(['saveBalls', 'saveLiveMatchInfo', 'getLiveMatchInfo'])
  expect(engine.getUnsavedBalls()).toEqual([])
})

test('the scorer needn’t wait for a change of the match to enter the next ball', async () => {
  let arrive = () => {}
  const answersAfter = new Promise<void>((resolve) => (arrive = resolve))
  service.misbehave = () => ({ answersAfter })
  const change = pickers.maxOvers.pick(session(), 15)
  expect(isBusy(session())).toBe(false)
  arrive()
  await change
})
