import dayjs from 'dayjs'

import { atClock, parseDate } from '#/core/dates'

// Days and times of day are the same ones wherever the phone is, also when it changes its zone while a form is open.

/** Reads a day; a time after it doesn't count. */
export const readDay = (stored?: string) => parseDate(stored?.slice(0, 10))

/** "2024-03-05T00:00:00Z" */
export const dayText = (date: Date) => `${dayjs(date).format('YYYY-MM-DD')}T00:00:00Z`

/** Reads a stored time: an ISO text, or a time alone, which is taken to be today's. */
export function readTime(stored = '') {
  if (!/^\d{4}-/.test(stored)) return atClock(new Date(), stored)
  const picked = dayjs(stored.replace(/[+-]\d\d:\d\d$/, ''))
  return picked.isValid() ? picked.toDate() : undefined
}

/** The full minute, as the clocks of this place show it: "2024-03-05T21:05:00+00:00". */
export const timeText = (date: Date) => dayjs(date).startOf('minute').format()
