import { store } from '#/app/store'
import { setUserInStore } from '#/core/session/loginSlice'
import { BASE_URL, EditionSettings, SOCIAL_BASE_URL, VERSION_NO } from '#/core/settings'
import { setNetInfo } from '#/core/state/appSlices'
import { getGlState, glDispatch } from '#/core/state/gl'
import { storeValueForKey } from '#/core/storage'

import { setActionsData } from './options'
import { deleteBallThunk } from './outbox/sendDeletions'
import * as requests from './requests'
import './requestsSlice'
import { forgetSessions, openSession } from './session'
import { addDeletedBalls, readDeletedBalls } from './storedMatch'

const session = () => openSession({ clubId: 12, matchId: 345 })

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const fetchMock = jest.fn()
global.fetch = fetchMock

const answer = (body: unknown) => fetchMock.mockResolvedValue({ ok: true, status: 200, json: async () => body })

beforeEach(() => {
  fetchMock.mockReset()
  answer({ responseState: true, data: null })
  store.dispatch({ type: 'RESET' })
  store.dispatch(setUserInStore('abc'))
  store.dispatch(setNetInfo(true))
  EditionSettings.customClubId = 38131
  forgetSessions()
})

const newMatch = { clubId: 12, matchId: 0, fixtureId: 55, data: { overs: 10 } }
const ask = (operation: Parameters<typeof glDispatch<unknown>>[0]) => () => glDispatch(operation)

test.each([
  [
    '/scoring/livescore/getLiveMatchInfo',
    '&clubId=12&matchId=345',
    () => session().dispatch(requests.getLiveMatchInfoThunk()),
    null,
  ],
  [
    '/scoring/livescore/saveLiveMatchInfo',
    '&clubId=12&fixtureId=55',
    () => requests.saveLiveMatchInfo(newMatch),
    { overs: 10 },
  ],
  ['/scoring/livescore/deleteBalls', '&clubId=12', () => requests.postDeletions(12, [7]), [7]],
  ['/player/mygame/my-clubs', '&clubId=38131', ask(requests.fetchClubsListThunk()), null],
  ['/league/getClubList', '&clubId=38131', ask(requests.fetchClubsListThunk({ isClubsList: true })), null],
])('%s is asked for with %s', async (path, parameters, send, body) => {
  await send()
  const [address, init] = fetchMock.mock.lastCall
  expect(address).toBe(`${BASE_URL}${path}?v=${VERSION_NO}&X-Auth-Token=abc${parameters}`)
  expect(init).toMatchObject(body ? { method: 'POST', body: JSON.stringify(body) } : { method: 'GET' })
})

test('users are searched without a token, and what is typed cannot add a parameter', async () => {
  await glDispatch(requests.getSearchUsersThunk({ clubId: 12, searchStr: 'Ali & sons' }))
  expect(fetchMock.mock.lastCall[0]).toBe(
    `${SOCIAL_BASE_URL}/user/getSearchUsers?v=${VERSION_NO}&searchStr=Ali%20%26%20sons&clubId=12`,
  )
})

test('balls are given a second to upload offline, and all their time online', async () => {
  jest.useFakeTimers()
  fetchMock.mockImplementation(
    (_, { signal }: RequestInit) =>
      new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(new Error('Aborted')))),
  )
  store.dispatch(setNetInfo(false))
  const upload = session().dispatch(requests.saveBallsThunk({ data: [] }))
  jest.advanceTimersByTime(1000)
  expect(await upload).toEqual({ clearActionsBeforeBall: true })

  store.dispatch(setNetInfo(true))
  void session().dispatch(requests.saveBallsThunk({ data: [] }))
  expect(fetchMock.mock.lastCall[1].signal).toBeUndefined()
  jest.useRealTimers()
})

test('only confirmed deletions are logged and taken off the list', async () => {
  answer({
    responseState: true,
    data: { 3451: '1 Ball Deleted', '45211700000000001': '0 Ball Deleted', 3453: 'Locked' },
  })
  const data = [3451, '45211700000000001', 3453]
  addDeletedBalls(session(), data)
  await session().dispatch(deleteBallThunk({ data, deletionAfterNetworkRestore: true }))
  expect(readDeletedBalls(session())).toEqual([3453])
  expect(session().continueScoring.actionsBeforeBall).toEqual([
    expect.stringMatching(/clubId - 12 , Delete ball in server after network restore - clientId : 3451$/),
    expect.stringMatching(/clientId : 45211700000000001$/),
  ])
})

test('without a reply the hub keeps its clubs', async () => {
  answer({ responseState: true, data: ['Club'] })
  await glDispatch(requests.fetchClubsListThunk())
  store.dispatch(setNetInfo(false))
  fetchMock.mockRejectedValue(new TypeError('Network request failed'))
  await glDispatch(requests.fetchClubsListThunk())
  expect(getGlState().liveScoring).toMatchObject({ clubsList: ['Club'], meta: { clubsLoading: false } })
})

test('a match that is opened without a network has its own options, not those of the last one', async () => {
  answer({ responseState: true, data: { matchId: 345, seriesType: 'Twenty20' } })
  await session().dispatch(requests.getLiveMatchInfoThunk())
  setActionsData(session(), { wideBallRuns: 4, maxBallsPerOver: 8 })
  storeValueForKey('346Actions', JSON.stringify({ noballRuns: 2 }))
  store.dispatch(setNetInfo(false))
  fetchMock.mockRejectedValue(new TypeError('Network request failed'))
  const other = openSession({ clubId: 12, matchId: 346 })
  await other.dispatch(requests.getLiveMatchInfoThunk())
  expect(other.actions.actionsData).toMatchObject({ wideBallRuns: 1, noballRuns: 2 })
  expect(other.actions.actionsData.maxBallsPerOver).toBeUndefined()
})
