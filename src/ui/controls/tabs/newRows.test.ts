/*
 * Checks which rows `withoutNewAbove` shows to a reader who knew "over", "b" and "a".
 */
import { keysOf, withoutNewAbove } from './newRows'

const list = (...data: string[]) => ({ data, keyOf: (row: string) => row })

test.each([
  ['a ball that is new at the top waits', list('over', 'new', 'b', 'a'), ['over', 'b', 'a']],
  ['further pages come at the end', list('over', 'b', 'a', 'old', 'older'), ['over', 'b', 'a', 'old', 'older']],
  ['what was deleted goes', list('new', 'over', 'a'), ['over', 'a']],
  ['another list is shown whole', list('x', 'y'), ['x', 'y']],
])('%s', (_, rows, shown) => {
  // In the first case the last known row has index 3, so "new" at 1 is dropped.
  expect(withoutNewAbove(rows, keysOf(list('over', 'b', 'a')))).toEqual(shown)
})
