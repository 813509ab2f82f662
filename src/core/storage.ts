import { keyValueStore } from '#/platform/keyValueStore'

import { AUTH } from './strings'

export { keyValueStore }

/** Texts that happen to look like JSON: a token of digits must not come back as a number. */
const plainTextKeys = new Set([AUTH, 'country', 'deviceId', 'blutoothAddress'])

/** What a full device has not taken. It serves as long as the app runs. */
const unwritten = new Map<string, string>()
export const isOnDevice = (key: string) => !unwritten.has(key)

/** Keeps a text; a missing value is kept as the empty text. Records are turned into JSON by the caller. */
export function storeValueForKey(key: string, value?: string | null) {
  const text = value || ''
  try {
    keyValueStore.set(key, text)
    unwritten.delete(key)
  } catch (error) {
    console.log(`The device has no room for ${key}`, error)
    unwritten.set(key, text)
  }
}

export const storedKeys = () => [...new Set([...keyValueStore.getAllKeys(), ...unwritten.keys()])]

export const storedText = (key: string) => unwritten.get(key) ?? keyValueStore.getString(key)

/**
 * The value kept under a key, parsed when it is JSON. Nothing or the empty text means that none is set.
 * The caller names the type it stored; nothing checks it.
 */
export function getStoredValueForKey<T = string>(key: string): T | '' | undefined {
  const text = storedText(key)
  if (!text || plainTextKeys.has(key)) return text as T | '' | undefined
  try {
    return JSON.parse(text) as T
  } catch {
    // Half a record is none.
    return /^[[{]/.test(text) ? undefined : (text as T)
  }
}

export function removeStoredValue(key: string) {
  unwritten.delete(key)
  keyValueStore.delete(key)
}
