/*
 * Checks that pictures and videos are grouped by year, and that positions are picked out
 * separately.
 */
import type { ChatMessage } from '#/api/messages'

import { byYear, mediaOf, positionsOf } from './sharedMedia'

/**
 * The dates below are built in local time but stored in UTC. Messages 3 and 4, ten minutes apart
 * around New Year, must therefore fall into different years in whichever time zone the test runs.
 */
const message = (messageId: number, sentAt: Date, content: object) =>
  ({ messageId, conversationId: 1, sender: 8, timestamp: sentAt.toISOString(), ...content }) as ChatMessage

test('what was shared stands by kinds and by years of the local calendar', () => {
  const picture = { msgType: 'IMAGE', text: '/a.png' }
  const messages = [
    message(6, new Date(2026, 5, 2), { msgType: 'VIDEO', text: '/b.mp4' }),
    message(5, new Date(2026, 5, 1), { msgType: 'TEXT', text: 'Nets at six' }),
    message(4, new Date(2026, 0, 1, 0, 5), picture),
    message(3, new Date(2025, 11, 31, 23, 55), picture),
    message(2, new Date(2025, 4, 1), { msgType: 'LOCATION', text: { lat: '60.1', long: '24.9' } }),
    message(1, new Date(2025, 4, 1), { msgType: 'LOCATION' }),
  ]
  // The input has 6 before 4, and within 2026 that order is reversed.
  const years = byYear(mediaOf(messages)).map(({ title, ofYear }) => [title, ...ofYear.map((one) => one.messageId)])
  expect(years).toEqual([
    ['2026', 4, 6],
    ['2025', 3],
  ])
  // Message 1 has no position in it and is left out.
  expect(positionsOf(messages).map(({ messageId }) => messageId)).toEqual([2])
})
