import '#/platform/random'

import { utf8ToBytes } from '@noble/ciphers/utils'
import { bytesToNumber, numberToBytes, pow } from 'micro-rsa-dsa-dh/utils.js'

import { fromBase64, toBase64 } from './base64'
import { CONTENT_TOKEN_PREFIX, CONTENT_TOKEN_PUBLIC_KEY } from './settings'

/** Where the content of the part that begins at a byte of a DER text begins and ends: its type and length come first. */
function partAt(der: Uint8Array, position: number) {
  const length = der[position + 1]!
  const moreBytes = length < 0x80 ? 0 : length - 0x80
  const start = position + 2 + moreBytes
  const end = start + (moreBytes ? Number(bytesToNumber(der.subarray(position + 2, start))) : length)
  if (!(end <= der.length)) throw new Error("The service's public key is missing or incomplete")
  return { start, end, number: () => bytesToNumber(der.subarray(start, end)) }
}

/** The two numbers of the service's key. Before them stand the kind of key and a byte of no use here. */
function publicKey() {
  const der = fromBase64(CONTENT_TOKEN_PUBLIC_KEY)
  const kind = partAt(der, partAt(der, 0).start)
  const numbers = partAt(der, partAt(der, kind.end).start + 1)
  const modulus = partAt(der, numbers.start)
  return { modulus: modulus.number(), exponent: partAt(der, modulus.end).number() }
}

/** A text filled up with random bytes to the length of the key. */
function padded(text: string, keyLength: number) {
  const bytes = utf8ToBytes(text)
  const fillerLength = keyLength - bytes.length - 3
  if (fillerLength < 8) throw new Error('The value is too long to be sent encrypted')
  const filler = crypto.getRandomValues(new Uint8Array(fillerLength)).map((byte) => byte || 1)
  return Uint8Array.of(0, 2, ...filler, 0, ...bytes)
}

/**
 * A value encrypted for the service with its public key, in base64; the same value gives another text each time.
 * Throws when it doesn't fit the key, so that nothing else is ever sent in place of a password.
 */
export function encryptForService(value: unknown) {
  const { modulus, exponent } = publicKey()
  const keyLength = Math.ceil(modulus.toString(16).length / 2)
  const encrypted = pow(bytesToNumber(padded(String(value), keyLength)), exponent, modulus)
  return toBase64(numberToBytes(encrypted, keyLength))
}

/** Goes with every request, made afresh each time. */
export const getContentToken = () => encryptForService(`${CONTENT_TOKEN_PREFIX}${Date.now()}`)
