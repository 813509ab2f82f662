/*
 * Checks that isDone accepts what send returns just for a success status whose body doesn't
 * refuse, with and without a second argument.
 */
import '#/app/store'

import { isDone } from './judge'
import { send } from './send'

jest.mock('../ciphers', () => ({ getContentToken: () => '' }))

test.each([
  [200, {}, true],
  [200, { responseState: false }, false],
  // Gateways answer with bodies of their own.
  [503, {}, false],
  [404, null, false],
  [403, { responseState: true }, false],
])('status %i with %j: done is %s', async (status, body, expected) => {
  // A standing function instead of a one-time answer, since each case sends twice.
  global.fetch = async () => ({ ok: status < 300, status, json: async () => body }) as Response
  expect(isDone(await send('/match/getMatches'))).toBe(expected)
  expect(isDone(await send('/player/finalizePlayingXI', []))).toBe(expected)
})
