/*
 * Runs the real encryption against a key pair made for the run, and undoes it with the private
 * half as the service would. The settings are replaced by a plain object that the tests rewrite as
 * they go. The code reads them at each call, so a change takes effect at once and lasts into the
 * tests that follow.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto'

import { encryptForService, getContentToken } from './ciphers'
import { decrypt, encrypt } from './idCipher'
import * as settings from './settings'

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })

jest.mock('./settings', () => ({
  __esModule: true,
  CONTENT_TOKEN_PREFIX: 'orvello-',
  ENCRYPTION_SECRET: '0123456789abcde!',
}))
const changeable = settings as { CONTENT_TOKEN_PUBLIC_KEY: string; ENCRYPTION_SECRET: string }

beforeAll(() => {
  changeable.CONTENT_TOKEN_PUBLIC_KEY = publicKey.export({ type: 'spki', format: 'der' }).toString('base64')
})

/** Opens a text as the service does: the padding is 0, 2, random bytes and another 0. */
function open(text: string) {
  // Without padding handling by Node the whole 128-byte block comes back, so the filler can be
  // checked too.
  const padded = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, Buffer.from(text, 'base64'))
  expect([padded[0], padded[1]]).toEqual([0, 2])
  // The first 0 after the two leading bytes ends the filler, which holds because `padded` turns
  // random zeros into 1.
  return padded.subarray(padded.indexOf(0, 2) + 1).toString()
}

test('the content token tells the time, and is another text each time', () => {
  const [first, second] = [getContentToken(), getContentToken()]
  // 128 bytes make 172 characters of base64.
  expect(first).toHaveLength(172)
  expect(first).not.toBe(second)
  expect(open(first)).toMatch(/^orvello-\d{13}$/)
})

test('a password that does not fit the key is never sent as something else', () => {
  // The limit counts UTF-8 bytes: 128 less 3 fixed and at least 8 filler bytes leaves 117. Forty
  // letters of three bytes each are 120.
  for (const text of ['', 'pass', 'x'.repeat(117), 'क्रिकेट 🏏']) expect(open(encryptForService(text))).toBe(text)
  for (const text of ['x'.repeat(118), 'क'.repeat(40)]) expect(() => encryptForService(text)).toThrow('too long')
})

test('nothing is encrypted with a key that is missing or was cut off', () => {
  const whole = changeable.CONTENT_TOKEN_PUBLIC_KEY
  for (const key of ['', whole.slice(0, 212), whole.slice(0, 40)]) {
    changeable.CONTENT_TOKEN_PUBLIC_KEY = key
    expect(() => encryptForService('pass')).toThrow('missing or incomplete')
  }
  // Later tests need the whole key again.
  changeable.CONTENT_TOKEN_PUBLIC_KEY = whole
})

test.each(['38131', '7', '1234567890123456'])('id %s can be read back from its text', (id) => {
  const text = encrypt(id)
  expect(text).toMatch(/^[\w-]+$/)
  // Unpadded base64 of 16 bytes takes 22 characters, and of 32 bytes 43.
  expect(text).toHaveLength(id.length < 16 ? 22 : 43)
  expect(decrypt(text)).toBe(id)
})

test('a key of the wrong length is refused', () => {
  changeable.ENCRYPTION_SECRET = 'fifteen letters'
  expect(() => encrypt('7')).toThrow('Secret key must be 16 bytes long.')
  expect(() => decrypt('abc')).toThrow('Secret key must be 16 bytes long.')
})
