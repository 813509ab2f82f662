/*
 * Drives the REST client against a mocked fetch and the real store, and looks at three outcomes:
 * what the caller gets, whether an error modal opens and whether the session counts as expired.
 * Each test starts signed in and online, since both decide which way a failure takes. Answers are
 * queued one by one and must be queued before the request that uses them.
 */
import { store } from '#/app/store'

import { setSessionExpired, setUserInStore } from '../session/loginSlice'
import { BASE_URL, LOGIN_ERROR_MSGS } from '../settings'
import { setNetInfo } from '../state/appSlices'
import { getApi, postApi } from './restClient'

// With the web variant, forms also end up in the mocked fetch, where the last test can inspect
// them.
jest.mock('#/platform/sendForm', () => jest.requireActual('#/platform/sendForm.web'))
jest.mock('../ciphers', () => ({ getContentToken: () => 'token' }))

const fetchMock = jest.fn()
global.fetch = fetchMock

const answer = (body: unknown, status = 200) =>
  fetchMock.mockResolvedValueOnce({ ok: status < 300, status, json: async () => body })

beforeEach(() => {
  // Also drops a lasting answer, such as the rejection set in the offline test, which would
  // otherwise leak into the next one.
  fetchMock.mockReset()
  // The reset comes first, because it would wipe the user and the connection set after it.
  store.dispatch({ type: 'RESET' })
  store.dispatch(setUserInStore('abc'))
  store.dispatch(setNetInfo(true))
})

const modal = () => {
  const { isErrorModalOpen, errorTitle, error } = store.getState().error
  return isErrorModalOpen ? `${errorTitle} ${error}` : undefined
}
const GENERAL = 'Oops!!! Something went wrong, please try again'

// The status is weighed before the body: the 401 comes back as a reply with its status and leaves
// the session alone. In the last row the added "!" matters, as messages are compared whole.
test.each([
  ['a success', { responseState: true, data: 1 }, 200, { reply: true }],
  ['a refusal', { responseState: false, errorMessage: 'No' }, 200, { reply: true }],
  ['an unauthorised request', { responseState: false, errorMessage: 'No' }, 401, { reply: true }],
  ['a failure of the service', {}, 500, { modal: GENERAL }],
  ['a security failure', { errorCode: 'SEC001', errorMessage: 'Not here' }, 200, { modal: 'Oops!!! Not here' }],
  ['an error inside the data', { data: { error: 406 }, errorMessage: 'Bad' }, 200, { modal: 'Oops!!! Bad' }],
  ['an expired session', { errorCode: 'RE001' }, 200, { expired: true }],
  ['a request that needs a login', { errorMessage: LOGIN_ERROR_MSGS[0] }, 200, { expired: true }],
  ['a message that only holds that text', { errorMessage: `${LOGIN_ERROR_MSGS[0]}!` }, 200, { reply: true }],
])('%s', async (_, body, status, expected: { reply?: boolean; modal?: string; expired?: boolean }) => {
  answer(body, status)
  const result = await getApi('/league/getLeagueDetails?v=1')
  expect(result).toEqual(expected.reply ? { data: body, ...(status >= 400 && { errorStatus: status }) } : undefined)
  expect(modal()).toBe(expected.modal)
  expect(store.getState().login.isSessionExpired).toBe(Boolean(expected.expired))
})

test('an unreachable service is told online, and left to the caller offline', async () => {
  const failure = new TypeError('Network request failed')
  fetchMock.mockRejectedValue(failure)
  expect(await getApi('/a')).toBeUndefined()
  expect(modal()).toBe(GENERAL)

  // The reset state has no connection, so the same rejection now comes back as the error itself
  // instead of opening a modal.
  store.dispatch({ type: 'RESET' })
  expect(await getApi('/a')).toBe(failure)
  expect(modal()).toBeUndefined()
})

test('no answer is waited for without an end, but for files and balls', async () => {
  jest.useFakeTimers()
  // This promise never settles and ignores the abort signal, so nothing but the client's own time
  // limit can end the question.
  fetchMock.mockReturnValue(new Promise(() => {}))
  const ended: string[] = []
  void getApi('/a').then(() => ended.push('question'))
  void postApi('/a', {}, { takesItsTime: true }).then(() => ended.push('file'))
  // A minute is twice the limit of 30 seconds. The async variant also lets promise callbacks run,
  // without which nothing would be pushed.
  await jest.advanceTimersByTimeAsync(60_000)
  expect([ended, modal()]).toEqual([['question'], GENERAL])
  jest.useRealTimers()
})

test('an expired session stops requests, but neither the sign-out nor the next login', async () => {
  store.dispatch(setSessionExpired(true))
  // The user from the setup is still signed in, so the client returns before it reaches fetch.
  expect(await getApi('/league/getClubList')).toBeUndefined()
  expect(fetchMock).not.toHaveBeenCalled()

  answer({ errorCode: 'RE001' })
  // The sign-out is recognised although its address has a query, which is cut off before the paths
  // are compared.
  await getApi('/user/logOut?v=1')
  expect(fetchMock).toHaveBeenCalledTimes(1)

  // Without a user the expired flag no longer blocks, so the login gets through.
  store.dispatch(setUserInStore(''))
  answer({ responseState: true, data: { authToken: 'new' } })
  expect(await postApi('/user/validateLogin', {})).toEqual({
    data: { responseState: true, data: { authToken: 'new' } },
  })
  store.dispatch(setUserInStore('new'))
  expect(store.getState().login.isSessionExpired).toBe(false)
})

test('the refusal of a sign-out does not expire the session again', async () => {
  // For other paths this code would expire the session of a signed-in user.
  answer({ errorCode: 'RE001' })
  await getApi('/user/logOut?v=1')
  expect(store.getState().login.isSessionExpired).toBe(false)
})

test('requests carry the content token, and forms let the platform name their type', async () => {
  answer({})
  await postApi('/a', { b: 1 }, { headers: { Extra: 'x' } })
  expect(fetchMock.mock.lastCall).toEqual([
    `${BASE_URL}/a`,
    expect.objectContaining({
      method: 'POST',
      body: '{"b":1}',
      headers: { 'X-Content-Token': 'token', 'Content-Type': 'application/json', Extra: 'x' },
    }),
  ])
  answer({})
  // An absolute address is used as it is, without the base address. The headers are compared as a
  // whole, so a Content-Type set by the client would fail here.
  await postApi('https://other.example/a', new FormData())
  expect(fetchMock.mock.lastCall).toEqual([
    'https://other.example/a',
    expect.objectContaining({ headers: { 'X-Content-Token': 'token' } }),
  ])
})
