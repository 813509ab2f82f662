import dayjs from 'dayjs'

import { atClock, parseDate } from '#/core/dates'

const valid = (date: dayjs.Dayjs) => (date.isValid() ? date.toDate() : undefined)

/** Reads a stored date: an ISO text, or what `dateText` writes, with or without the name of its zone. */
export const readDate = (stored?: string) => (stored ? valid(dayjs(stored.replace(/ \(.*\)$/, ''))) : undefined)

/** "Tue Mar 05 2024 10:00:00 GMT+0000": the service takes the day from the third word and the year from the fourth. */
export const dateText = (date: Date) => date.toString()

/** Reads a day, which is the same one wherever the phone is; a time after it doesn't count. */
export const readDay = (stored?: string) => parseDate(stored?.slice(0, 10))

/** "2024-03-05T00:00:00Z" */
export const dayText = (date: Date) => `${dayjs(date).format('YYYY-MM-DD')}T00:00:00Z`

/** Reads a stored time: an ISO text, or a time alone, which is taken to be today's. */
export const readTime = (stored = '') => (/^\d{4}-/.test(stored) ? valid(dayjs(stored)) : atClock(new Date(), stored))

/** The full minute, as the clocks of this place show it: "2024-03-05T21:05:00+00:00". */
export const timeText = (date: Date) => dayjs(date).startOf('minute').format()
