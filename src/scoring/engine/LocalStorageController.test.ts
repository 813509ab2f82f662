import { store } from '#/app/store'
import { setUserInStore } from '#/core/session/loginSlice'
import { setNetInfo } from '#/core/state/appSlices'
import { getStoredValueForKey, keyValueStore, storeValueForKey } from '#/core/storage'
import { shareText } from '#/platform/links'

import { LocalStorageController } from './LocalStorageController'
import { setLiveMatchDetails } from './liveScoringState'
import { readSavedBalls } from './savedBalls'
import { openSession } from './session'
import type { BallRecord, LiveMatchDetails, SavedBallsRecord } from './stateTypes'
import { rememberReplaced } from './storedMatch'

const session = () => openSession({ clubId: 12, matchId: 345 })

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/platform/links', () => ({ shareText: jest.fn() }))

const controller = new LocalStorageController()
const ball = (clientId: number | string, isSaved: boolean) => ({ clientId, isSaved, ballId: 0 }) as BallRecord
const savedMatch = (matchId: number, inning1Balls: BallRecord[], inning2Balls: BallRecord[] = []) =>
  ({
    comments: [],
    inning1Balls,
    inning2Balls,
    inning3Balls: [],
    inning4Balls: [],
    clubId: 12,
    matchId,
    isComplete: 1,
    matchDate: '2024-05-01',
    teamOneName: 'Lions',
    teamTwoName: 'Tigers',
  }) as unknown as SavedBallsRecord
const keep = (match: SavedBallsRecord) => storeValueForKey(`match-12-${match.matchId}save-balls`, JSON.stringify(match))

/** The service's answers by path, or promises of them. A missing one breaks the connection off. */
let answers: Record<string, unknown>
const sent: [string, unknown][] = []
global.fetch = jest.fn(async (address: string, { body }: RequestInit) => {
  const path = address.match(/\/(\w+)\?/)![1]!
  const matchId = address.match(/matchId=(\d+)/)?.[1]
  sent.push([matchId ? `${path} ${matchId}` : path, body && JSON.parse(body as string)])
  if (!(path in answers)) throw new Error('Reset')
  const answer = answers[path]
  return { ok: true, status: 200, json: async () => answer } as Response
}) as never

const message = () => {
  const { isErrorModalOpen, errorTitle, error } = store.getState().error
  return isErrorModalOpen ? `${errorTitle}: ${error}` : undefined
}
const ids = (balls: unknown) => (balls as BallRecord[]).map(({ clientId }) => clientId)

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  keyValueStore.getAllKeys().forEach((key) => keyValueStore.delete(key))
  store.dispatch({ type: 'RESET' })
  store.dispatch(setNetInfo(true))
  store.dispatch(setUserInStore('abc'))
  answers = { getBalls: { responseState: true, data: {} }, deleteBalls: { responseState: true, data: {} } }
  sent.length = 0
})

test('lists the matches that were scored on the device, and asks the service for the first', async () => {
  storeValueForKey('match-12-1deleted-balls', '[5]')
  storeValueForKey('match-12-1save-balls', '[]')
  keep(savedMatch(2, []))
  keep(savedMatch(3, [ball(1, true)]))
  keep(savedMatch(4, [], [ball(2, true)]))
  expect(Object.keys(await controller.getLocalStorage())).toEqual(['match-12-3save-balls', 'match-12-4save-balls'])
  expect(sent).toEqual([['getBalls 3', undefined]])
})

test('keeps the names and the date of a match that is opened by its ids alone', () => {
  keep(savedMatch(7, []))
  const match = { clubId: 12, matchId: 7 }
  openSession(match).device.storeBallsInLocalStorage()
  expect(readSavedBalls(match)).toMatchObject({ matchDate: '2024-05-01', teamOneName: 'Lions', teamTwoName: 'Tigers' })
})

test('names the sides in the order of the match, which isn’t always that of its fixture', () => {
  const match = openSession({ clubId: 12, matchId: 8, teamOneName: 'Tigers', teamTwoName: 'Lions' })
  match.dispatch(setLiveMatchDetails({ matchId: 8, teamOneName: 'Lions', teamTwoName: 'Tigers' } as LiveMatchDetails))
  match.device.storeBallsInLocalStorage()
  expect(readSavedBalls(match)).toMatchObject({ teamOneName: 'Lions', teamTwoName: 'Tigers' })
})

test('uploads what the device holds by now, not the copy that is shown, and leaves the open match alone', async () => {
  const shown = savedMatch(3, [ball(1, false)])
  keep(savedMatch(3, [ball(1, true), ball('33', false)], [ball(4, false)]))
  storeValueForKey('match-12-3deleted-balls', '[9]')
  const openMatch = JSON.stringify(session().continueScoring.ballsData)
  answers.saveBalls = { responseState: true, data: { 33: 901, 4: 902 } }
  answers.deleteBalls = { responseState: true, data: { 9: '0 Ball Deleted' } }

  await controller.uploadData(shown)
  const [, upload, deletion] = sent
  expect([upload![0], ids(upload![1])]).toEqual(['saveBalls 3', [4, '33']])
  expect(deletion).toEqual(['deleteBalls', [9]])
  expect(message()).toBe('Score Uploaded: Data updated successfully')
  expect(JSON.stringify(session().continueScoring.ballsData)).toBe(openMatch)

  const stored = readSavedBalls({ clubId: 12, matchId: 3 })!
  expect(stored.inning1Balls[1]).toMatchObject({ clientId: '33', isSaved: true, ballId: 901 })
  expect(stored).not.toHaveProperty('isComplete')
  expect(getStoredValueForKey('match-12-3deleted-balls')).toEqual([])

  await controller.uploadData(shown)
  expect(message()).toBe('Score Uploaded: All the offline scoring data has already been uploaded to the server')
})

test('an upload that the service took in part is no success', async () => {
  const match = savedMatch(3, [ball(1, false), ball(2, false)])
  keep(match)
  answers.saveBalls = { responseState: true, data: { 1: 901 } }
  await controller.uploadData(match)
  expect(message()).toBe('Oops!!!: Something went wrong, please try again')
  expect(ids(controller.getUnsavedBalls(readSavedBalls({ clubId: 12, matchId: 3 })))).toEqual([2])
})

test.each([
  [
    'the service does not know the match',
    () => (answers.getBalls = { responseState: false }),
    () => expect(message()).toMatch(/^Oops!!!: No Fixture available/),
  ],
  ['no answer came', () => (answers = {}), () => expect(message()).toMatch(/^Oops!!!: Something went wrong/)],
  [
    'there is no network',
    () => store.dispatch(setNetInfo(false)),
    () => expect(store.getState().noInternetSlice.show).toBe(true),
  ],
  [
    'nobody is signed in',
    () => store.dispatch(setUserInStore('')),
    () => expect(store.getState().login.isSessionExpired).toBe(true),
  ],
])('uploads nothing when %s', async (_, happen, expectNotice) => {
  const match = savedMatch(3, [ball(1, false)])
  keep(match)
  happen()
  await controller.uploadData(match)
  expect(sent.filter(([request]) => request.startsWith('saveBalls'))).toEqual([])
  expectNotice()
})

test('a late answer about the match before does not count for the current one', async () => {
  const slowly = new Promise((resolve) => setTimeout(() => resolve({ responseState: true, data: {} })))
  answers.getBalls = slowly
  const first = controller.getMatchDetails(savedMatch(3, []))
  answers.getBalls = { responseState: false }
  await controller.getMatchDetails(savedMatch(4, []))
  await first
  expect(store.getState().localStorage).toMatchObject({ matchExists: false, matchData: { matchId: 4 } })
})

test('an upload that ends late does not make its match the current one again', async () => {
  const match = savedMatch(3, [ball(1, false)])
  keep(match)
  answers.saveBalls = new Promise((resolve) => setTimeout(() => resolve({ responseState: true, data: { 1: 901 } }), 10))
  const upload = controller.uploadData(match)
  await new Promise((resolve) => setTimeout(resolve, 5))
  await controller.getMatchDetails(savedMatch(4, []))
  await upload
  expect(store.getState().localStorage.matchData.matchId).toBe(4)
  expect(readSavedBalls(match)!.inning1Balls[0]!.isSaved).toBe(true)
})

test('a deleted match leaves nothing behind of its corrections, unless it is open and may need them', () => {
  for (const matchId of [3, session().matchId]) {
    const match = savedMatch(matchId, [ball(1, true)])
    keep(match)
    rememberReplaced(match, match, savedMatch(matchId, [{ ...ball(1, true), runs: 4 }]))
    expect(keyValueStore.getAllKeys()).toContain(`match-12-${matchId}replaced`)
    controller.deleteMatch(match)
  }
  expect(keyValueStore.getAllKeys()).toEqual(['match-12-345replaced'])
})

test('a match is shared under the names of its teams and its date', async () => {
  const matchData = savedMatch(3, [])
  await controller.shareData({ matchData })
  const title = 'Lions-Tigers-2024-05-01'
  expect(shareText).toHaveBeenCalledWith(title + JSON.stringify(matchData), title)
})
