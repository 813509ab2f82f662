/*
 * Checks that enciphered chat text matches what other clients write and comes back unchanged,
 * while everything else reads as undefined.
 */
import { decryptText, encryptText } from './chatCipher'

jest.mock('./settings', () => ({ SECRET_KEY: 'Merrowfield-08' }))

const text = 'Nets at six 🏏'
/** With the salt 1 to 8, as another client writes it. */
const enciphered = 'U2FsdGVkX18BAgMEBQYHCOSQq+K7q4GpmlHwa2UjevN4vdz2HHHkY72XSpUS91zx'

test('reads and writes what the other clients of the chat do', () => {
  expect(decryptText(enciphered)).toBe(text)
  // Only the first call gets this fixed salt, which makes the result comparable with the stored
  // text. The two later calls draw random salts, so their texts differ.
  jest.spyOn(crypto, 'getRandomValues').mockImplementationOnce((salt) => {
    ;(salt as Uint8Array).set([1, 2, 3, 4, 5, 6, 7, 8])
    return salt
  })
  expect(encryptText(text)).toBe(enciphered)
  const [one, other] = [encryptText(text), encryptText(text)]
  expect(one).not.toBe(other)
  expect([one, other].map(decryptText)).toEqual([text, text])
})

// Forty base64 characters hold 30 bytes: 16 of mark and salt, then 14 that fill no AES block, so
// decrypting throws.
test.each([
  ['a text that was never enciphered', 'Nets at six'],
  ['base64 of something else', btoa('Nets at six, bring the new balls')],
  ['the path of a document', `/documentsRep${enciphered}`],
  ['a text that was cut off', enciphered.slice(0, 40)],
  ['a text of another passphrase', 'U2FsdGVkX1+ZJrPRQL0n3AAAAAAAAAAAAAAAAAAAAAA='],
  ['nothing', null],
])('reads nothing in %s', (_, stored) => expect(decryptText(stored)).toBeUndefined())
