import { getRandomValues } from 'expo-crypto'

/** The ciphers look for the standard source of random bytes, which phones lack. */
if (!globalThis.crypto?.getRandomValues) {
  Object.defineProperty(globalThis, 'crypto', { value: { ...globalThis.crypto, getRandomValues }, configurable: true })
}
