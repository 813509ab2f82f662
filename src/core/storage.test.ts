/*
 * Checks what comes back for a stored text: parsed JSON, the text itself, or nothing for a record
 * cut short.
 */
import { getStoredValueForKey, removeStoredValue, storeValueForKey } from './storage'

// Only a text that opens like a record or list is dropped when parsing fails; "not JSON" comes
// back whole.
test.each([
  ['skipLogin', 'true', true],
  ['some count', '5', 5],
  ['clubId', '{"clubId":12}', { clubId: 12 }],
  ['user-language', 'not JSON', 'not JSON'],
  ['user-language', '{"id":"fi","val', undefined],
  // These look like JSON and are not: a token of digits must stay a text.
  ['auth', '1234567890123456789', '1234567890123456789'],
  ['deviceId', '12e45', '12e45'],
  ['country', 'IN', 'IN'],
])('%s keeps %s', (key, text, value) => {
  storeValueForKey(key, text)
  expect(getStoredValueForKey(key)).toEqual(value)
})

test('a missing value is kept as the empty text', () => {
  storeValueForKey('skipLogin')
  expect(getStoredValueForKey('skipLogin')).toBe('')
  removeStoredValue('skipLogin')
  expect(getStoredValueForKey('skipLogin')).toBeUndefined()
})
