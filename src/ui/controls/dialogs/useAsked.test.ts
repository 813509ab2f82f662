/*
 * Checks that `useAsked` runs a confirmed job once, and that a job which outlives its closed
 * question leaves the next question alone.
 */
import { act, renderHook } from '@testing-library/react-native'

import { useAsked } from './useAsked'

test('a question that is closed while it is busy has nothing to do with the next one', async () => {
  const { result } = renderHook(() => useAsked<string>())
  const done: string[] = []
  let finishFirst = () => {}
  // Stays pending until the test calls `finishFirst`.
  const slowly = (about: string) => new Promise<void>((resolve) => (finishFirst = resolve)).then(() => done.push(about))
  const state = () => [result.current.about, result.current.isBusy]

  act(() => result.current.ask('first'))
  act(() => {
    void result.current.confirm(slowly)
    // Ignored because the first call has already made the question busy, so 'first' ends up in
    // `done` once.
    void result.current.confirm(slowly)
  })
  expect(state()).toEqual(['first', true])
  act(() => result.current.close())
  act(() => result.current.ask('second'))
  expect(state()).toEqual(['second', false])
  await act(async () => finishFirst())
  expect([done, ...state()]).toEqual([['first'], 'second', false])

  await act(() => result.current.confirm(async () => false))
  expect(state()).toEqual(['second', false])
  // `push` returns 2, which isn't false, so the question closes.
  await act(() => result.current.confirm(async (about) => done.push(about)))
  expect([done, ...state()]).toEqual([['first', 'second'], undefined, undefined])
})
