import { getRandomBytes } from 'expo-crypto'
import * as SecureStore from 'expo-secure-store'
import { createMMKV } from 'react-native-mmkv'

import type { KeyValueStore } from './keyValueStoreTypes'

const KEY_NAME = 'storeKey'
/** Where earlier versions kept it. What has a name keeps its access, so an iPhone that is locked doesn't tell this one. */
const EARLIER_KEY_NAME = 'keyValueStoreKey'

const newKey = () => Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('')

/** The store's cipher key: 32 characters, made once and kept in the system's own key store. */
function storeKey() {
  const known = SecureStore.getItem(KEY_NAME)
  if (known) return known
  const key = SecureStore.getItem(EARLIER_KEY_NAME) ?? newKey()
  // A push message may start the app while the phone is locked.
  SecureStore.setItem(KEY_NAME, key, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK })
  return key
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
