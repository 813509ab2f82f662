import '#/platform/random'

import { ecb } from '@noble/ciphers/aes'
import { bytesToUtf8, utf8ToBytes } from '@noble/ciphers/utils'
import JSEncrypt from 'jsencrypt'

import { CONTENT_TOKEN_PREFIX, CONTENT_TOKEN_PUBLIC_KEY, ENCRYPTION_SECRET } from './settings'

/**
 * A value encrypted for the service with its public key, in base64; the same value gives another text each time.
 * Throws when it doesn't fit the key, so that nothing empty is ever sent in place of a password.
 */
export function encryptForService(value: unknown) {
  const cipher = new JSEncrypt()
  cipher.setPublicKey(CONTENT_TOKEN_PUBLIC_KEY)
  const text = cipher.encrypt(String(value))
  if (!text) throw new Error('The value is too long to be sent encrypted')
  return text
}

/** Goes with every request, made afresh each time. */
export const getContentToken = () => encryptForService(`${CONTENT_TOKEN_PREFIX}${Date.now()}`)

function idCipher() {
  const key = utf8ToBytes(ENCRYPTION_SECRET)
  if (key.length !== 16) throw new Error('Secret key must be 16 bytes long.')
  return ecb(key)
}

function logged<Result>(run: () => Result) {
  try {
    return run()
  } catch (error) {
    console.error('Encryption error:', error)
    throw error
  }
}

/** An id as the administration requests carry it: URL-safe base64 without padding. */
export function encrypt(id: string) {
  const cipher = idCipher()
  return logged(() =>
    btoa(String.fromCharCode(...cipher.encrypt(utf8ToBytes(id))))
      .replaceAll('+', '-')
      .replaceAll('/', '_')
      .replace(/=+$/, ''),
  )
}

export function decrypt(encryptedId: string) {
  const cipher = idCipher()
  return logged(() => {
    const base64 = encryptedId.replaceAll('-', '+').replaceAll('_', '/')
    const bytes = atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='))
    return bytesToUtf8(cipher.decrypt(Uint8Array.from(bytes, (character) => character.charCodeAt(0))))
  })
}
