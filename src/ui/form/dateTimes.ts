import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

dayjs.extend(customParseFormat)

const valid = (date: dayjs.Dayjs) => (date.isValid() ? date.toDate() : undefined)

/** Reads a stored date: an ISO text, or what `dateText` writes, with or without the name of its zone. */
export const readDate = (stored?: string) => (stored ? valid(dayjs(stored.replace(/ \(.*\)$/, ''))) : undefined)

/** "Tue Mar 05 2024 10:00:00 GMT+0000": the service takes the day from the third word and the year from the fourth. */
export const dateText = (date: Date) => date.toString()

const clockFormats = ['h:mm A', 'h:mmA', 'hh:mm A', 'hh:mmA', 'HH:mm']

/** Reads a stored time: an ISO text, or a time alone, which is taken to be today's. */
export function readTime(stored = '') {
  const text = stored.toUpperCase()
  return valid(/^\d{4}-/.test(text) ? dayjs(text) : dayjs(text, clockFormats, true))
}

/** The full minute, as the clocks of this place show it: "2024-03-05T21:05:00+00:00". */
export const timeText = (date: Date) => dayjs(date).startOf('minute').format()
