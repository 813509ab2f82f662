/*
 * Checks when a notification pause counts as running and how its end is written out in local time.
 */
import { isNotificationPaused } from '#/api/notifications'

import { formatUTCToLocal } from './pause'

/** The tests run in a zone of their own, which isn't always UTC. */
const local = (...time: [year: number, month: number, day: number, hours: number, minutes: number]) => new Date(...time)

test.each([
  [undefined, false],
  ['', false],
  ['2026-03-05 10:29:59', false],
  ['2026-03-05 10:30:01', true],
  ['2026-03-05T10:30:01Z', true],
  ['2026-03-05T12:29:59+02:00', false],
])('at 10:30 UTC a pause until %s runs: %s', (expiryTime, isPaused) => {
  // Freezes the clock, so that cases one second to either side of it are decided reliably.
  jest.useFakeTimers({ now: Date.parse('2026-03-05T10:30:00Z') })
  expect(isNotificationPaused(expiryTime)).toBe(isPaused)
})

// Months count from 0 here: 2 is March and 10 is November.
test.each([
  [local(2026, 2, 5, 16, 30), 'Mar 05, 2026, 04:30 PM'],
  [local(2026, 10, 25, 0, 5), 'Nov 25, 2026, 12:05 AM'],
])('the end of a pause is told as the clocks here show it', (end, text) => {
  // Without the Z the text names no zone, so the formatter itself has to read it as UTC.
  expect(formatUTCToLocal(end.toISOString().replace('Z', ''))).toBe(text)
})
