import { getRandomBytes } from 'expo-crypto'
import * as SecureStore from 'expo-secure-store'
import { createMMKV } from 'react-native-mmkv'

import type { KeyValueStore } from './keyValueStoreTypes'

const KEY_NAME = 'keyValueStoreKey'

/** The store's cipher key: 32 characters, made once and kept in the system's own key store. */
function storeKey() {
  const known = SecureStore.getItem(KEY_NAME)
  if (known) return known
  const made = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('')
  SecureStore.setItem(KEY_NAME, made)
  return made
}

function openStore() {
  const store = createMMKV({ id: 'orvello', encryptionKey: storeKey(), encryptionType: 'AES-256' })
  const plain = createMMKV()
  for (const key of plain.getAllKeys()) {
    const value = plain.getString(key)
    if (value !== undefined && !store.contains(key)) store.set(key, value)
    plain.remove(key)
  }
  return store
}

const store = openStore()

/** The device's store of texts, encrypted. Values that an earlier version kept in the clear move over once. */
export const keyValueStore: KeyValueStore = {
  set: (key, value) => store.set(key, value),
  getString: (key) => store.getString(key),
  delete: (key) => void store.remove(key),
  getAllKeys: () => store.getAllKeys(),
}
