import { configure } from '@testing-library/react-native'

import { glConfig } from './src/core/state/glConfig'

// Waits end with what they wait for.
configure({ asyncUtilTimeout: 60_000 })

// Phones know the global object by this name too.
globalThis.self ??= globalThis as never
// And their engine lacks this.
Reflect.deleteProperty(Array.prototype, 'toSorted')

// What the app waits for, measures or repeats while it runs must not keep the tests running.
for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = global[name]
  global[name] = ((...timer: Parameters<typeof start>) => start(...timer).unref()) as never
}

// The device's stores and services have no native part here.
jest.mock('#/platform/keyValueStore', () => {
  const entries = new Map<string, string>()
  return {
    keyValueStore: {
      set: (key: string, value: string) => void entries.set(key, value),
      getString: (key: string) => entries.get(key),
      delete: (key: string) => void entries.delete(key),
      getAllKeys: () => [...entries.keys()],
    },
  }
})

glConfig.logging.useGlRLog = false
glConfig.logging.useStoreLogger = false

// The tests know the sample season by its days.
process.env.SAMPLE_DAY = '05/05/2026'
