/*
 * Checks that `analytics` holds calls back until `startAnalytics` has connected the kit, then
 * tells them in order.
 */
import { analytics, startAnalytics } from './analytics'

/**
 * Jest moves `jest.mock` above the imports and lets its factories use outer variables only if
 * their names begin with `mock`.
 */
const mockTold: unknown[] = []

jest.mock('./kit', () => ({ loadKit: (_: string, load: () => Promise<unknown>) => load() }))
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => 'service',
  setUserId: async (_: string, id: string) => void mockTold.push(id),
  logEvent(_: string, name: string) {
    if (name === 'error') throw new Error('The name is reserved')
    mockTold.push(name)
  },
}))

test('what happens before the kit is there is told in its order, and a refused event stops none', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  analytics.setUserId('7')
  analytics.logEvent('error', {})
  analytics.logEvent('init_login', {})
  await startAnalytics()
  analytics.logEvent('login_successful', {})
  // The calls return no promise, so this lets their pending steps finish first.
  await new Promise(setImmediate)
  expect(mockTold).toEqual(['7', 'init_login', 'login_successful'])
})
