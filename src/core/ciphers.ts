import '#/platform/random'

import { hexToBytes, utf8ToBytes } from '@noble/ciphers/utils'
import JSEncrypt from 'jsencrypt'

import { CONTENT_TOKEN_PREFIX, CONTENT_TOKEN_PUBLIC_KEY } from './settings'

/** A text filled up to the length of the key. The cipher's own way garbles emoji, and cuts long texts that aren't ASCII. */
function padded(text: string, keyLength: number) {
  const bytes = utf8ToBytes(text)
  const fillerLength = keyLength - bytes.length - 3
  if (fillerLength < 8) throw new Error('The value is too long to be sent encrypted')
  const filler = crypto.getRandomValues(new Uint8Array(fillerLength)).map((byte) => byte || 1)
  return [0, 2, ...filler, 0, ...bytes]
}

/**
 * A value encrypted for the service with its public key, in base64; the same value gives another text each time.
 * Throws when it doesn't fit the key, so that nothing else is ever sent in place of a password.
 */
export function encryptForService(value: unknown) {
  const cipher = new JSEncrypt()
  cipher.setPublicKey(CONTENT_TOKEN_PUBLIC_KEY)
  const key = cipher.getKey()
  const Integer = key['n'].constructor as new (bytes: number[]) => (typeof key)['n']
  const encrypted = key.encrypt(String(value), (text, keyLength) => new Integer(padded(text, keyLength)))
  return btoa(String.fromCharCode(...hexToBytes(encrypted)))
}

/** Goes with every request, made afresh each time. */
export const getContentToken = () => encryptForService(`${CONTENT_TOKEN_PREFIX}${Date.now()}`)
