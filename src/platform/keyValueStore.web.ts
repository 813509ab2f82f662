import type { KeyValueStore } from './keyValueStoreTypes'

/** The browser has no key store to keep a cipher key in: local storage holds the texts as they are. */
export const keyValueStore: KeyValueStore = {
  set: (key, value) => localStorage.setItem(key, value),
  getString: (key) => localStorage.getItem(key) ?? undefined,
  delete: (key) => localStorage.removeItem(key),
  getAllKeys: () => Object.keys(localStorage),
}
