/*
 * Runs a change of e-mail address against the real store and storage, with only the network, the
 * content token and the toast replaced. It then checks each place that holds the token or the
 * address.
 */
import { getUserDetailsThunk } from '#/api/people'
import { store } from '#/app/store'
import { ask, heldAnswer } from '#/core/answers/held'
import type { LoginDetails } from '#/core/session/loginSlice'
import { getStoredValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS } from '#/core/strings'

import { beginSession } from '../session'
import { validateOtp } from './ownProfile'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/ui/controls/dialogs/ShowToast')

const answers: Record<string, unknown> = {}
// Answers are looked up by the last part of the path plus the userId in the query, so
// "getUserDetails" and "getUserDetails8" are two entries.
global.fetch = async (address) => {
  const { pathname, searchParams } = new URL(String(address))
  const data = answers[`${pathname.split('/').at(-1)}${searchParams.get('userId') ?? ''}`]
  return { ok: true, status: 200, json: async () => ({ responseState: true, data }) } as Response
}

test.each([
  ['new', 'new'],
  // The session goes on as it was.
  [undefined, 'old'],
])('a new e-mail address with the token %j is known everywhere, and only as the own one', async (sent, token) => {
  const sam = { userId: 7, email: 'sam@x.example', authToken: 'old' }
  Object.assign(answers, {
    getUserDetails: sam,
    getUserDetails8: { userId: 8, email: 'ann@x.example' },
    updateEmail: sent,
  })
  // The session comes first, as the change looks up the user's own id in the state. Both details
  // are then asked for, because the test needs them held to see which one changes.
  await beginSession(sam as LoginDetails)
  await ask(getUserDetailsThunk, {})
  await ask(getUserDetailsThunk, { userId: 8 })

  const email = 'new@x.example'
  await validateOtp('123456', { type: 'email', email }, () => {})
  expect([store.getState().login.user, getStoredValueForKey(AUTH)]).toEqual([token, token])
  expect(getStoredValueForKey(LOGIN_DETAILS)).toEqual({ ...sam, email, authToken: token })
  // The answer asked for without an id has the new address, while that of user 8 keeps its own.
  expect([{}, { userId: 8 }].map((id) => heldAnswer(getUserDetailsThunk, id)?.email)).toEqual([email, 'ann@x.example'])
})
