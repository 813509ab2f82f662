import '#/platform/random'

import JSEncrypt from 'jsencrypt'

import { CONTENT_TOKEN_PREFIX, CONTENT_TOKEN_PUBLIC_KEY } from './settings'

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
