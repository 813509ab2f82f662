/*
 * Runs the startup hook with its native parts mocked and checks what it leaves behind: the
 * language, the kept country, and the network state in the store and in the scoring log. `start`
 * follows the hook from true to false and hands back `unmount`, which the tests call so that
 * pending timers are cleared.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'

import { getCountry } from '#/core/deviceActions'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { getLanguage } from '#/i18n'
import { onReachabilityChange } from '#/platform/reachability'
import { openSession } from '#/scoring/engine/session'

import { store } from '../store'
import { useStartup } from './useStartup'

const session = () => openSession({ clubId: 12, matchId: 345 })

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/core/deviceActions', () => ({ getCountry: jest.fn() }))
jest.mock('#/platform/reachability', () => ({ onReachabilityChange: jest.fn(() => () => {}) }))
jest.mock('#/platform/crashReports', () => ({ startCrashReports: () => {} }))
// This promise gives `getReady` something to wait for even when the language is English and no
// token is taken over. Without it the hook could begin with false, and `start` expects true first.
jest.mock('#/platform/fonts', () => ({ ...jest.requireActual('#/platform/fonts'), loadFonts: async () => {} }))
jest.mock('#/platform/previousApp', () => ({ getLegacyAuthToken: () => undefined }))
jest.mock('#/platform/splash', () => ({ hideSplash: async () => {} }))
jest.mock('./pushRegistration', () => ({ registerForPush: async () => {} }))

async function start() {
  const { result, unmount } = renderHook(useStartup)
  expect(result.current).toBe(true)
  await waitFor(() => expect(result.current).toBe(false))
  return unmount
}

test.each([
  ['{"id":"fi","value":"Finnish"}', 'fi'],
  ['{"value":"Finnish"}', 'en'],
  ['', 'en'],
])('with %j kept, the app speaks %s', async (kept, language) => {
  storeValueForKey('user-language', kept)
  const stop = await start()
  await waitFor(() => expect(getLanguage()).toBe(language))
  stop()
})

test('the country stays when it cannot be looked up', async () => {
  // The first start keeps "IN" and the second lookup fails. Lookups begin 500 ms after mounting,
  // so each round waits for its call; unmounting earlier would cancel it.
  jest.mocked(getCountry).mockResolvedValueOnce('IN').mockRejectedValueOnce(new Error('no answer'))
  for (const times of [1, 2]) {
    const stop = await start()
    await waitFor(() => expect(getCountry).toHaveBeenCalledTimes(times))
    stop()
  }
  expect(getStoredValueForKey('country')).toBe('IN')
})

test('follows the network', async () => {
  jest.mocked(onReachabilityChange).mockClear()
  const stop = await start()
  const report = { isConnected: true, isInternetReachable: null }
  await waitFor(() => expect(onReachabilityChange).toHaveBeenCalled())
  await act(async () => jest.mocked(onReachabilityChange).mock.lastCall![1](report as never))
  // The store takes `isInternetReachable` and not the report's own `isConnected`, so it holds null
  // here although the report says true.
  expect(store.getState().netInfo.isConnected).toBeNull()
  await waitFor(() =>
    expect(session().continueScoring.actionsBeforeBall?.at(-1)).toContain(`Network Info - ${JSON.stringify(report)}`),
  )
  stop()
})
