/*
 * Runs the administration requests through the real REST client and store, with fetch and the
 * content token replaced. It checks that isDone judges each kind of answer rightly and that the
 * session's token wins in a body.
 */
import { store } from '#/app/store'

import { setUserInStore } from '../session/loginSlice'
import { isDone } from './judge'
import { deleteResource, postResource } from './resource'

jest.mock('../ciphers', () => ({ getContentToken: () => 'token' }))

const fetchMock = jest.fn()
global.fetch = fetchMock
const answer = (status: number, body: unknown) =>
  fetchMock.mockResolvedValueOnce({ ok: status < 300, status, json: async () => body })

// The 404 case has no error in its body; it counts as refused because the status alone makes the
// resource layer add one.
test.each([
  ['a reply without an error', 200, { data: {} }, true],
  ['a reply with an error', 200, { error: 'No' }, false],
  ['an envelope that refuses', 200, { responseState: false }, false],
  ['an error status whose body says nothing', 404, {}, false],
])('%s', async (_, status, body, expected) => {
  answer(status, body)
  expect(isDone(await deleteResource('/series/x'))).toBe(expected)
})

test('without a reply nothing is taken for done', async () => {
  // A rejected fetch leaves no data, whether the client returns the failure or nothing.
  fetchMock.mockRejectedValueOnce(new TypeError('Network request failed'))
  expect(isDone(await deleteResource('/series/x'))).toBe(false)
})

test("the session's token can't be replaced by a field of the form", async () => {
  store.dispatch(setUserInStore('abc'))
  answer(200, {})
  await postResource('/series/x/team', { token: 'other', name: 'Lions' })
  expect(JSON.parse(fetchMock.mock.lastCall[1].body)).toEqual({ token: 'abc', name: 'Lions' })
})
