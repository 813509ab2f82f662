/*
 * Turns ids into text that fits into an address and back, with AES in ECB mode under the
 * configured secret. Both directions build the cipher first, then run inside a wrapper that logs a
 * failure and throws it on to the caller.
 */
import { ecb } from '@noble/ciphers/aes'
import { bytesToUtf8, utf8ToBytes } from '@noble/ciphers/utils'

import { fromBase64, toBase64 } from './base64'
import { ENCRYPTION_SECRET } from './settings'

function idCipher() {
  const key = utf8ToBytes(ENCRYPTION_SECRET)
  // Counts bytes, not characters. AES also takes 24 or 32 bytes, so a longer secret would
  // otherwise change the cipher unnoticed.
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
    toBase64(cipher.encrypt(utf8ToBytes(id)))
      .replaceAll('+', '-')
      .replaceAll('/', '_')
      .replace(/=+$/, ''),
  )
}

export function decrypt(encryptedId: string) {
  const cipher = idCipher()
  return logged(() => {
    const base64 = encryptedId.replaceAll('-', '+').replaceAll('_', '/')
    // Restores the padding that encrypt cut off: 22 characters are filled up to 24.
    return bytesToUtf8(cipher.decrypt(fromBase64(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='))))
  })
}
