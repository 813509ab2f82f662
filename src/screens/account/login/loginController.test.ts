/*
 * Runs logIn against a faked fetch and checks what the user is told and what remains in the store.
 * The failures form a table: each must leave the user signed out and be told by a toast or by a
 * modal. The last test follows a successful login into the store and the device's storage.
 */
import { store } from '#/app/store'
import { setNetInfo } from '#/core/state/appSlices'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS } from '#/core/strings'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { logIn } from './loginController'

jest.mock('#/ui/controls/dialogs/ShowToast')

jest.mock('#/core/ciphers', () => ({
  getContentToken: () => '',
  encryptForService(value: string) {
    // Makes the password of 118 characters in the table fail with this message instead of a
    // network failure; 117 would pass.
    if (value.length > 117) throw new Error('The value is too long to be sent encrypted')
    return value
  },
}))

const sam = { userId: 7, fName: 'Sam', authToken: 'abc' }
/**
 * Answers with HTTP 200 whatever the body says, so a refusal shows in the body alone.
 */
const answer = (body: object) => async () => ({ ok: true, status: 200, json: async () => body }) as Response
const noAnswer = async () => {
  throw new TypeError('Network request failed')
}
const general = 'Something went wrong, please try again'

beforeEach(() => void store.dispatch({ type: 'RESET' }))

test.each([
  ['a refusal', answer({ responseState: false, errorMessage: 'Wrong password' }), true, 'pass', 'Wrong password'],
  ['a refusal without a word', answer({ responseState: false }), true, 'pass', general],
  [
    'a refusal by the code of an ended session',
    answer({ errorCode: 'RE001', errorMessage: 'Blocked' }),
    true,
    'pass',
    'Blocked',
  ],
  ['a success without a session', answer({ responseState: true }), true, 'pass', general],
  // Modals tell of these.
  ['no answer', noAnswer, true, 'pass', undefined],
  ['no answer without a network', noAnswer, false, 'pass', undefined],
  ['a password that cannot be sent', noAnswer, true, 'x'.repeat(118), 'The value is too long to be sent encrypted'],
])('%s leaves the user signed out and is told', async (_, fetchMock, isOnline, password, message) => {
  global.fetch = fetchMock
  store.dispatch(setNetInfo(isOnline))
  // Without this, the toast of an earlier row could be taken for one of this row.
  jest.mocked(ShowToast).mockClear()
  await logIn('sam', password)
  // When no toast was shown, lastCall is undefined, which matches the rows that expect no message.
  expect(jest.mocked(ShowToast).mock.lastCall?.[0].title).toBe(message)
  const { error, noInternetSlice } = store.getState()
  // A modal has to be open exactly when no toast is expected.
  expect(error.isErrorModalOpen || noInternetSlice.show).toBe(!message)
  expect(store.getState().login.user).toBe('')
})

test('a login is kept for the next start, and ends the guest mode', async () => {
  // Begins as a guest, so that the empty value at the end shows that the login cleared the key.
  storeValueForKey('skipLogin', 'true')
  global.fetch = answer({ responseState: true, data: sam })
  await logIn('sam', 'pass')
  expect(store.getState().login).toMatchObject({ user: 'abc', skipLogin: false, loginDetails: sam })
  expect([AUTH, LOGIN_DETAILS, 'skipLogin'].map((key) => getStoredValueForKey(key))).toEqual(['abc', sam, ''])
})
