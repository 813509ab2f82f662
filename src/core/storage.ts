import { keyValueStore } from '#/platform/keyValueStore'

import { AUTH } from './strings'

export { keyValueStore }

/** Texts that happen to look like JSON: a token of digits must not come back as a number. */
const plainTextKeys = new Set([AUTH, 'country', 'deviceId', 'blutoothAddress'])

/** Keeps a text; a missing value is kept as the empty text. Records are turned into JSON by the caller. */
export function storeValueForKey(key: string, value?: string | null) {
  keyValueStore.set(key, value || '')
}

/**
 * The value kept under a key, parsed when it is JSON. Nothing or the empty text means that none is set.
 * The caller names the type it stored; nothing checks it.
 */
export function getStoredValueForKey<T = string>(key: string): T | '' | undefined {
  const text = keyValueStore.getString(key)
  if (!text || plainTextKeys.has(key)) return text as T | '' | undefined
  try {
    return JSON.parse(text) as T
  } catch {
    return text as T
  }
}

export function removeStoredValue(key: string) {
  keyValueStore.delete(key)
}
