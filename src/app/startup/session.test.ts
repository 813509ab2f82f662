/*
 * Checks which session the app starts with: none, a guest's, a kept login or a token taken over
 * from the previous generation. `start` empties the store but not the device's storage, so two
 * calls within a test act as two starts in a row. The old store and the service's answers are
 * mocked.
 */
import { store } from '#/app/store'
import { SHARED_PREFS_FETCH_FLAG } from '#/core/settings'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS } from '#/core/strings'
import { handleSignOut } from '#/screens/account/session'

import { checkAndFetchData } from './session'

/**
 * The name must begin with `mock`: jest lifts `jest.mock` above the imports and refuses factories
 * that refer to other outer variables.
 */
const mockPreviousToken = jest.fn<string | undefined, []>()
jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('react-native/Libraries/Settings/Settings', () => ({
  default: { get: (key: string) => (key === 'CapacitorStorage.X-Auth-Token' ? mockPreviousToken() : undefined) },
}))

const sam = { userId: 7, playerID: 70, firstName: 'Sam', lastName: 'Field', email: 'sam@field.example' }
let userDetails: object | undefined
const asked = jest.fn()
global.fetch = async (address) => {
  const path = new URL(String(address)).pathname.split('/').at(-1)
  asked(path)
  // Without details the reply is still a 200, but its `responseState` is false, and no login is
  // kept.
  const data = path === 'getUserDetails' ? userDetails : undefined
  return { ok: true, status: 200, json: async () => ({ responseState: Boolean(data), data }) } as Response
}

/** Starts the app with what the device keeps, and lets its requests end. */
async function start() {
  store.dispatch({ type: 'RESET' })
  asked.mockClear()
  await checkAndFetchData()
  // A token without a login record has its details fetched unawaited, so that request gets its
  // turn here before the store is read.
  await new Promise(setImmediate)
  const { user, skipLogin, loginDetails } = store.getState().login
  return { user, isGuest: Boolean(skipLogin), userId: loginDetails?.userId }
}

beforeEach(() => {
  userDetails = sam
  // The flag goes as well, or a takeover in one test would rule it out in the next.
  for (const key of [AUTH, LOGIN_DETAILS, 'skipLogin', SHARED_PREFS_FETCH_FLAG]) storeValueForKey(key)
  mockPreviousToken.mockReturnValue(undefined)
})

test.each([
  ['nobody', {}, { isGuest: false }],
  ['a guest', { skipLogin: 'true' }, { isGuest: true }],
  ['a signed-in user', { [AUTH]: 'abc', [LOGIN_DETAILS]: '{"userId":7}' }, { user: 'abc', isGuest: false, userId: 7 }],
])('the app starts for %s', async (_, kept, session) => {
  for (const [key, value] of Object.entries(kept)) storeValueForKey(key, value)
  expect(await start()).toMatchObject(session)
})

describe("the login of the app's previous generation", () => {
  beforeEach(() => void mockPreviousToken.mockReturnValue('old'))

  test('is taken over once', async () => {
    expect(await start()).toEqual({ user: 'old', isGuest: false, userId: 7 })
    expect(getStoredValueForKey(LOGIN_DETAILS)).toMatchObject({ fName: 'Sam', playerId: 70, userName: sam.email })
    // The old store would still answer "old" after this. The next start doesn't take it, because
    // the flag outlasts the sign-out.
    await handleSignOut()
    expect((await start()).user).toBeFalsy()
  })

  test('keeps no user while the service tells of none, and asks again at the next start', async () => {
    userDetails = undefined
    expect(await start()).toEqual({ user: 'old', isGuest: false, userId: undefined })
    expect(getStoredValueForKey(LOGIN_DETAILS)).toBeFalsy()
    userDetails = sam
    // The token is in storage by now, so this start gets the details without turning to the old
    // store.
    await start()
    expect(store.getState().login.loginDetails?.userId).toBe(7)
  })

  test('is left alone when the old store cannot be read', async () => {
    jest.spyOn(console, 'log').mockImplementation(() => {})
    mockPreviousToken.mockImplementation(() => {
      throw new Error('no access')
    })
    storeValueForKey('skipLogin', 'true')
    expect(await start()).toMatchObject({ isGuest: true })
  })
})
