/*
 * Runs the push service on a faked kit whose events the tests fire by hand. The service keeps its
 * kit and its listener from test to test, so the order counts: the first test needs a service
 * without a kit, and the last uses the kit that the second one started.
 */
import { pushService } from './push'

type Listener = (event: object) => void

const mockListeners = new Map<string, Set<Listener>>()
const mockEvents = {
  addEventListener: (name: string, listener: Listener) =>
    void mockListeners.set(name, new Set(mockListeners.get(name)).add(listener)),
  removeEventListener: (name: string, listener: Listener) => void mockListeners.get(name)?.delete(listener),
}
const happen = (name: string, event: object) => mockListeners.get(name)?.forEach((listener) => listener(event))

jest.mock('./kit', () => ({ loadKit: (_: string, load: () => Promise<unknown>) => load() }))
jest.mock('react-native-onesignal', () => ({
  OneSignal: {
    initialize: () => {},
    Notifications: { ...mockEvents, getPermissionAsync: async () => true },
    User: { pushSubscription: { ...mockEvents, getIdAsync: async () => null } },
  },
}))

test('without an id of the app nobody is asked for anything', async () => {
  await pushService.start('')
  expect(await pushService.askPermission()).toBe(false)
})

test('a tap is told once, to whom listened last, also when he came before the kit', async () => {
  const told: string[] = []
  pushService.onOpened(() => told.push('first'))
  await pushService.start('app')
  happen('click', {})
  // Has to remove the first listener from the kit, or the next tap would be told to both.
  pushService.onOpened(() => told.push('second'))
  happen('click', {})
  expect(told).toEqual(['first', 'second'])
})

test('a new device waits for its id', async () => {
  const state = pushService.deviceState()
  // Lets `deviceState` get past the permission and listen for changes; an event fired before that
  // would be lost.
  await new Promise(setImmediate)
  // A change without an id leaves it waiting.
  happen('change', { current: { optedIn: true } })
  happen('change', { current: { id: 'id-1' } })
  expect(await state).toEqual({ hasNotificationPermission: true, playerId: 'id-1' })
})
