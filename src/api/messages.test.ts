/*
 * Checks how stored chat messages turn into what the app shows, and what is refused on the way.
 * One helper wraps a kind and a content in a fixed frame and passes it to readMessage, so the
 * cases differ only in those two. Refused content must leave text undefined, not throw. The
 * address pattern is tested apart from messages.
 */
import { encryptText } from '#/core/chatCipher'

import type { ChatMessageType } from './chat'
import { isValidURL, plainContent, readMessage } from './messages'

const read = (msgType: ChatMessageType, text: string | null) =>
  readMessage({ messageId: 1, conversationId: 1, sender: 8, timestamp: '2026-05-01T10:00:00Z', msgType, text })

const path = '/documentsRep/chats/Rules.final.pdf'

// In the FILE row the name is what follows the last slash, so both dots of Rules.final.pdf stay.
test.each<[ChatMessageType, string | null, object]>([
  ['TEXT', 'Nets at six', { text: 'Nets at six', isURL: false }],
  ['TEXT', 'www.merrowfield.example', { text: 'www.merrowfield.example', isURL: true }],
  ['IMAGE', path, { text: path }],
  ['FILE', path, { text: path, fileType: 'Rules.final.pdf' }],
  ['LOCATION', '60.1699,24.9384', { text: { lat: '60.1699', long: '24.9384' } }],
  ['OBJECT', '{"text":"www.merrowfield.example","image":"/a.png"}', { text: { image: '/a.png' } }],
])('reads a message of the kind %s: %s', (kind, text, shown) => {
  const message = read(kind, text && encryptText(text))
  expect(message).toMatchObject(shown)
  if (kind !== 'OBJECT') expect(plainContent(message)).toBe(text)
})

// The path holds documentsRep, so readMessage takes it without calling decryptText.
test('takes paths of documents that were never enciphered', () =>
  expect(read('VIDEO', path)).toMatchObject({ msgType: 'VIDEO', text: path }))

// What others send may lead elsewhere or end the app.
test.each<[ChatMessageType, string]>([
  ['IMAGE', '@evil.example/a.png'],
  ['FILE', '@evil.example/documentsRep/a.pdf'],
  ['LOCATION', 'here,there'],
  ['LOCATION', '91,0'],
  ['LOCATION', '60.1699'],
  ['OBJECT', '{"text":{"toString":1}}'],
  ['OBJECT', 'null'],
  ['OBJECT', 'no JSON'],
])('finds nothing to show in a message of the kind %s that says %s', (kind, text) =>
  expect(read(kind, encryptText(text)).text).toBeUndefined(),
)

test('leaves out a picture of an object that lies elsewhere', () =>
  expect(read('OBJECT', encryptText('{"text":"a.example","image":"@evil.example"}')).text).toEqual({
    text: 'a.example',
    image: undefined,
  }))

// 10.30 fits the address pattern but is refused as digits and dots alone; 50%25 fails because the
// path part admits no percent sign.
test.each([
  ['hello.world', true],
  ['https://merrowfield.example/nets?day=6#top', true],
  ['http://a-b.example', true],
  ['see www.merrowfield.example', false],
  ['nets', false],
  ['10.30', false],
  ['merrowfield.example/50%25', false],
  ['ftp://merrowfield.example', false],
  ['', false],
])('"%s" is a web address: %s', (text, isAddress) => expect(isValidURL(text)).toBe(isAddress))
