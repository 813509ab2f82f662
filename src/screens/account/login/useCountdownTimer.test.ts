/*
 * Runs the countdown on fake timers, where ticks and the clock can move apart. One helper advances
 * both, the other shifts the clock alone.
 */
import { act, renderHook } from '@testing-library/react-native'

import { useCountdownTimer } from './useCountdownTimer'

beforeEach(() => void jest.useFakeTimers())
afterEach(() => void jest.useRealTimers())

const pass = (seconds: number) => act(() => void jest.advanceTimersByTime(seconds * 1000))
/** Nothing ticks while the system holds the app back. */
const leaveFor = (seconds: number) => jest.setSystemTime(Date.now() + seconds * 1000)

test('a code can be sent again after a minute, in the app or outside', () => {
  const { result } = renderHook(() => useCountdownTimer())
  const state = () => [result.current.timer, result.current.showResendOtpButton]
  expect(state()).toEqual([60, false])
  pass(20)
  expect(state()).toEqual([40, false])
  leaveFor(30)
  pass(1)
  // By the clock 20 + 30 + 1 = 51 seconds have gone, though only 21 ticks ran.
  expect(state()).toEqual([9, false])
  leaveFor(3600)
  pass(1)
  expect(state()).toEqual([0, true])

  act(() => result.current.resetTimer())
  expect(state()).toEqual([60, false])
  pass(20)
  // The phone's clock is put right.
  leaveFor(-3600)
  // By the clock over 3600 seconds are left, so each tick takes off just one, from 40 to 0.
  pass(40)
  expect(state()).toEqual([0, true])
})
