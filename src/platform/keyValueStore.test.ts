/*
 * Starts the store's module twice on a faked phone, unlocked and then locked, and expects the same
 * cipher key both times. The phone's entries outlast a start, so the second one has to read what
 * the first one wrote.
 */
import { createMMKV } from 'react-native-mmkv'

jest.mock('react-native-mmkv', () => ({ createMMKV: jest.fn(() => ({ getAllKeys: () => [] })) }))

const mockPhone = { isLocked: false, entries: new Map<string, { value: string; access?: string }>() }

jest.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK: 'after first unlock',
  getItem(name: string) {
    const entry = mockPhone.entries.get(name)
    if (entry && mockPhone.isLocked && !entry.access) throw new Error('The phone is locked')
    return entry?.value ?? null
  },
  // What has a name keeps its access.
  setItem(name: string, value: string, { keychainAccessible: access }: { keychainAccessible?: string } = {}) {
    mockPhone.entries.set(name, { access, ...mockPhone.entries.get(name), value })
  },
}))

function start({ isLocked }: { isLocked: boolean }) {
  mockPhone.isLocked = isLocked
  jest.mocked(createMMKV).mockClear()
  // The module opens its store while it loads, so each start needs a fresh load.
  jest.isolateModules(() => void jest.requireActual('./keyValueStore'))
  // The encrypted store is opened first; the second call, for the plain one, passes no options.
  return jest.mocked(createMMKV).mock.calls[0]![0]!.encryptionKey
}

test.each([
  ['the key of an earlier version', 'its key'],
  ['a new key', undefined],
])('%s opens the store also while the phone is locked', (_, earlier) => {
  mockPhone.entries.clear()
  if (earlier) mockPhone.entries.set('keyValueStoreKey', { value: earlier })
  const key = start({ isLocked: false })
  // 16 random bytes give 32 hex digits.
  expect(key).toEqual(earlier ?? expect.stringMatching(/^[\da-f]{32}$/))
  // Reading throws here unless the first start stored the key with an access.
  expect(start({ isLocked: true })).toBe(key)
})
