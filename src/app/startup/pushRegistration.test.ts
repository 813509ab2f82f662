/*
 * Checks when a device is registered for push messages, and with which record. The push service
 * and `fetch` are mocked, while the store and the storage hold the user and the last id that was
 * sent. The tests set these, run `registerForPush` and read the bodies that reached `fetch`.
 */
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { storeValueForKey } from '#/core/storage'
import { pushService } from '#/platform/push'

import { store } from '../store'
import { registerForPush } from './pushRegistration'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/platform/push', () => ({
  pushService: { start: jest.fn(), askPermission: jest.fn(), deviceState: jest.fn() },
}))

const fetchMock = jest.fn(async (_: string, __: RequestInit) => ({ ok: true, status: 200, json: async () => ({}) }))
global.fetch = fetchMock as never

// After the name come the permission, what storage keeps under `pushToken`, and the fields
// expected in the single request; `undefined` means that none is sent. Ids are kept as JSON, hence
// the inner quotes.
test.each([
  ['a new device', true, '', { token: 'id-1', previousToken: null, lastUpdatedBy: 'New', userID: 7 }],
  ['a device with a new id', true, '"id-0"', { token: 'id-1', previousToken: 'id-0', lastUpdatedBy: 'Refresh' }],
  ['a device that is known', true, '"id-1"', undefined],
  ['a device whose user wants no notifications', false, '', undefined],
])('%s', async (_, isAllowed, knownId, record) => {
  fetchMock.mockClear()
  storeValueForKey('pushToken', knownId)
  store.dispatch(setLoginDetails({ userId: 7, userName: 'sam' } as LoginDetails))
  jest.mocked(pushService.askPermission).mockResolvedValue(isAllowed)
  jest.mocked(pushService.deviceState).mockResolvedValue({ hasNotificationPermission: isAllowed, playerId: 'id-1' })
  await registerForPush()
  const sent = fetchMock.mock.calls.map(([, { body }]) => JSON.parse(String(body)))
  expect(sent).toEqual(record ? [expect.objectContaining(record)] : [])
})

test('a device that the service has not heard of is told at the next start', async () => {
  storeValueForKey('pushToken', '"id-0"')
  jest.mocked(pushService.askPermission).mockResolvedValue(true)
  jest.mocked(pushService.deviceState).mockResolvedValue({ hasNotificationPermission: true, playerId: 'id-1' })
  // Only the first request fails, and "id-0" is put back. The second call sends the change again,
  // and the third finds "id-1" kept and stays silent: two requests, both with "id-0" as the
  // previous id.
  fetchMock.mockClear().mockRejectedValueOnce(new TypeError('Network request failed'))
  await registerForPush()
  await registerForPush()
  await registerForPush()
  const sent = fetchMock.mock.calls.map(([, { body }]) => JSON.parse(String(body)).previousToken)
  expect(sent).toEqual(['id-0', 'id-0'])
})
