/*
 * Checks that a renewed answer equals the news in full, while its unchanged parts remain the held
 * objects.
 */
import { keepParts } from './keepParts'

test('only what has changed is another object than before', () => {
  const held = { runs: 6, overs: [{ balls: [{ runs: 2 }, { runs: 4 }] }, { balls: [] }] }
  const news = { runs: 7, overs: [{ balls: [{ runs: 2 }, { runs: 4 }] }, { balls: [{ runs: 1 }] }] }
  const kept = keepParts(held, news)
  expect(kept).toStrictEqual(news)
  expect(kept.overs[0]).toBe(held.overs[0])
})

// In the first case every remaining field equals the held one; only the count of names shows that
// `wickets` has gone.
test.each([
  [{ over: { runs: 1, wickets: 1 } }, { over: { runs: 1 } }],
  [{ over: { runs: 1 } }, { over: { runs: 1, wickets: undefined } }],
  [{ overs: [] }, { overs: {} }],
  [{ over: { runs: 1 } }, { over: null }],
  [[1, 2], [1]],
  [undefined, [1]],
])('%j gives way to %j', (held, news) => expect(keepParts<unknown>(held, news)).toStrictEqual(news))
