/*
 * Turns the store's logger on, sends one secret word through plain actions and through requests
 * with their answers, and searches all that was printed for it.
 */
import { loginWithUserNameThunk, updateEmailThunk } from '#/api/accounts'
import { setLoginDetails, setUserInStore, type LoginDetails } from '#/core/session/loginSlice'
import { glConfig } from '#/core/state/glConfig'

import { store } from './store'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '', encryptForService: () => '' }))

test('no token and no password reaches the console', async () => {
  const printed = jest.fn()
  for (const method of ['log', 'groupCollapsed', 'error'] as const)
    jest.spyOn(console, method).mockImplementation(printed)
  glConfig.logging.useStoreLogger = true
  const answer = (data: unknown) => async () => ({ ok: true, status: 200, json: async () => ({ data }) }) as Response

  store.dispatch(setUserInStore('SECRET'))
  store.dispatch(setLoginDetails({ userName: 'sam', authToken: 'SECRET' } as LoginDetails))
  global.fetch = answer({ authToken: 'SECRET' })
  await loginWithUserNameThunk({ userName: 'sam', password: 'SECRET' })
  // Here the answer is the bare token, with no field name to mask it by, so the logger must go by
  // the action's type.
  global.fetch = answer('SECRET')
  await updateEmailThunk({ email: 'sam@field.example', otp: 'SECRET' })
  glConfig.logging.useStoreLogger = false

  const lines = JSON.stringify(printed.mock.calls)
  // Proves that the logger did print; with empty output the next check would pass for nothing.
  expect(lines).toContain('sam')
  expect(lines).not.toContain('SECRET')
})
