/*
 * Checks how the answer known beforehand and the answer to the request together give one access.
 */
import { askFor } from './permissions'

const [allowed, canAsk, cannotAsk] = [
  { granted: true, canAskAgain: true },
  { granted: false, canAskAgain: true },
  { granted: false, canAskAgain: false },
]

// One answer that allows asking again is enough for "refused"; "blocked" takes two that don't.
test.each([
  ['granted', 'was allowed for once, and is again', cannotAsk, allowed],
  ['refused', 'was allowed for once, and is no more', cannotAsk, canAsk],
  ['refused', 'is refused for good when asked for', canAsk, cannotAsk],
  ['blocked', 'the system asks nobody for', cannotAsk, cannotAsk],
])('%s: what %s', async (access, _, known, answer) => {
  expect(
    await askFor(
      async () => known,
      async () => answer,
    ),
  ).toBe(access)
})
