import { getNotificationsCountThunk } from '#/api/notifications'
import { store } from '#/app/store'
import { ask, heldAnswer } from '#/core/answers/held'
import { changeLoginDetails } from '#/core/session/loginRecord'
import type { LoginDetails } from '#/core/session/loginSlice'
import { setDeeplinkPath, setNetInfo } from '#/core/state/appSlices'
import { getStoredValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS } from '#/core/strings'
import { setSelectedLeague } from '#/screens/shared/leagueSlice'
import { chooseLeague, selectedLeague } from '#/screens/shared/scoringLeague'

import { beginSession, deleteAccount, endSession, handleSignOut } from './session'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
const reply = { ok: true, status: 200, json: async () => ({ responseState: true, data: 3 }) } as Response
global.fetch = async () => reply

const sam = { userId: 7, fName: 'Sam', lName: 'Field', authToken: 'abc' } as LoginDetails

test('a change of the login record is there at the next start, too', async () => {
  await beginSession(sam)
  changeLoginDetails({ fName: 'Samuel' })
  const changed = { ...sam, fName: 'Samuel' }
  expect(store.getState().login.loginDetails).toEqual(changed)
  expect(getStoredValueForKey(LOGIN_DETAILS)).toEqual(changed)
})

test('the end of a session leaves nothing that was loaded in it, and what the device knows', async () => {
  await beginSession(sam)
  store.dispatch(setNetInfo(true))
  await ask(getNotificationsCountThunk, {})
  store.dispatch(setDeeplinkPath('/home.do'))
  store.dispatch(setSelectedLeague({ clubId: 5 }))
  chooseLeague({ clubId: 5, clubName: 'Merrowfield League', role: 'Playing' })
  endSession()
  const { login, league, netInfo, deeplink } = store.getState()
  expect(login).toMatchObject({ user: '', skipLogin: false, loginDetails: undefined })
  expect([heldAnswer(getNotificationsCountThunk, {}), league.selectedLeague, selectedLeague()]).toEqual([
    undefined,
    undefined,
    undefined,
  ])
  expect([netInfo.isConnected, deeplink.deeplinkPath]).toEqual([true, '/home.do'])
  expect([AUTH, LOGIN_DETAILS, 'skipLogin'].map((key) => getStoredValueForKey(key))).toEqual(['', '', ''])

  changeLoginDetails({ fName: 'Late' })
  expect(getStoredValueForKey(LOGIN_DETAILS)).toBe('')
})

test.each([
  ['signs out', handleSignOut],
  ['deletes his account', deleteAccount],
])('nobody who %s waits for a service that is silent', async (_, leave) => {
  jest.useFakeTimers()
  const isSilent = (address: unknown) => String(address).includes('/updateUserStatus')
  global.fetch = async (address) => (isSilent(address) ? new Promise(() => {}) : reply)
  beginSession(sam)
  void leave()
  await jest.advanceTimersByTimeAsync(10_000)
  expect(store.getState().login.user).toBeFalsy()
  jest.useRealTimers()
})
