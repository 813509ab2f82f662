import '#/platform/random'

import { cbc } from '@noble/ciphers/aes'
import { concatBytes, utf8ToBytes } from '@noble/ciphers/utils'
import { md5 } from '@noble/hashes/legacy'

import { fromBase64, toBase64 } from './base64'
import { SECRET_KEY } from './settings'

/**
 * What is written in chats travels and is stored enciphered, in the form that all clients of the service share: a mark,
 * a salt of eight bytes and the AES text, whose key and start vector are drawn from the passphrase and the salt.
 */
const mark = utf8ToBytes('Salted__')
const saltEnd = mark.length + 8

function cipherFor(salt: Uint8Array) {
  const seed = concatBytes(utf8ToBytes(SECRET_KEY), salt)
  const first = md5(seed)
  const second = md5(concatBytes(first, seed))
  return cbc(concatBytes(first, second), md5(concatBytes(second, seed)))
}

/** The same text gives another one each time. */
export function encryptText(text: string) {
  const salt = crypto.getRandomValues(new Uint8Array(8))
  return toBase64(concatBytes(mark, salt, cipherFor(salt).encrypt(utf8ToBytes(text))))
}

/** The paths of documents travel as they are. */
const isPath = (text: string) => text.includes('/documentsRep')

/** Nothing when it was never enciphered, or with another passphrase. */
export function decryptText(text: unknown) {
  if (typeof text !== 'string' || isPath(text)) return undefined
  try {
    const bytes = fromBase64(text)
    if (mark.some((byte, index) => bytes[index] !== byte)) return undefined
    const plain = cipherFor(bytes.subarray(mark.length, saltEnd)).decrypt(bytes.subarray(saltEnd))
    return new TextDecoder('utf-8', { fatal: true }).decode(plain)
  } catch {
    return undefined
  }
}
