import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import utc from 'dayjs/plugin/utc'

dayjs.extend(customParseFormat)
dayjs.extend(utc)

type Time = string | number | Date

// Days

type DayForm = 'MM/DD/YYYY' | 'DD/MM/YYYY'

/**
 * The local day that a text such as "03/05/2024" names. "2024/03/05", "2024-03-05" and "2024-03-05T00:00:00Z" are days
 * too: they mean the same day everywhere. Anything else, "TBD" for one, is none.
 */
export function parseDate(text?: string | null, form: DayForm = 'MM/DD/YYYY') {
  const day = dayjs(text?.replace(/T00:00:00(\.0+)?Z?$/, ''), [form, 'YYYY-MM-DD', 'YYYY/MM/DD'], true)
  return text && day.isValid() ? day.toDate() : undefined
}

/** A day in words, as in "Mar 05, 2024". What is no date stays as it came. */
export function formatDate({ dateString, format = 'MMM DD, YYYY' }: { dateString: string; format?: string }) {
  const day = parseDate(dateString)
  return day ? dayjs(day).format(format) : dateString
}

export const isToday = (date?: string | null, now: Time = Date.now()) =>
  dayjs(now).isSame(parseDate(date) ?? NaN, 'day')

// Times of day

/** The service writes times of day as "2:00 PM", "06:30:00.000 PM" and "19:00". */
const clockText = /^(\d\d?)(?::([0-5]\d)(?::([0-5]\d)(?:\.\d+)?)?)?\s?([AP]M)?$/i

/** Hour (0 to 23), minute and second of a time text; nothing for "TBD" and whatever else is no time. */
export function readClock(text?: string | null) {
  const [, hours, minutes, seconds = 0, period = ''] = clockText.exec(text?.trim() ?? '') ?? []
  if (!hours || !(minutes || period) || Number(hours) > 23) return undefined
  const isPm = period.toUpperCase() === 'PM'
  const hour = period && Number(hours) === 12 ? (isPm ? 12 : 0) : Number(hours) + (isPm && Number(hours) < 12 ? 12 : 0)
  return { hour, minute: Number(minutes ?? 0), second: Number(seconds) }
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** "19:00", "7 PM" and "07:00:00.000 PM" all show as "07:00 PM", and "TBD" as nothing. Other texts stay as they came. */
export function formatTimeTo12Hour(text?: string | null) {
  if (!text || text === 'TBD') return ''
  const clock = readClock(text)
  if (!clock) return text
  return `${twoDigits(clock.hour % 12 || 12)}:${twoDigits(clock.minute)} ${clock.hour < 12 ? 'AM' : 'PM'}`
}

/** A moment as the clocks of a zone show it. */
export const convertToTimeString = (time: Time, offset = '+00:00') => dayjs(time).utcOffset(offset).format('h:mm A')

/** For fields that hold either a time of day or a moment; moments show in UTC. */
export const formatTime = (time?: Time | null) =>
  typeof time === 'string' && !/^\d{4}-\d\d-\d\dT/.test(time)
    ? formatTimeTo12Hour(time)
    : time && dayjs(time).isValid()
      ? convertToTimeString(time)
      : ''

export const formatTimestampToTime = (time: Time) => dayjs(time).format('hh:mm a')
export const formatLocalTime = (time: Time) => dayjs(time).format('h:mm A')

/** When something was last said: the time today, "yesterday", and the date before that. */
export function formatConversationTimestamp(time: Time, now: Time = Date.now()) {
  const moment = dayjs(time)
  if (moment.isSame(now, 'day')) return formatLocalTime(time)
  return moment.isSame(dayjs(now).subtract(1, 'day'), 'day') ? 'yesterday' : moment.format('MM/DD/YYYY')
}

/** The given day at a time of day, on the clocks of this place. */
export function atClock(day: Date, time?: string | null) {
  const clock = readClock(time)
  return clock && new Date(day.getFullYear(), day.getMonth(), day.getDate(), clock.hour, clock.minute, clock.second)
}

interface FixtureTime {
  date?: string | null
  time?: string | null
}

/** When a fixture starts; nothing while its day or its time is open. */
export function getFixtureStart({ date, time }: FixtureTime) {
  const day = parseDate(date)
  return day && atClock(day, time)
}

/** How long it is until a fixture starts, as in "2 h 30 min"; nothing in its last minute and after. */
export function calculateTimeDifference(fixture: FixtureTime, now = Date.now()) {
  const start = getFixtureStart(fixture)
  const minutes = start ? Math.floor((start.getTime() - now) / 60_000) : 0
  if (minutes < 1) return ''
  return minutes < 60 ? `${minutes} min` : `${Math.floor(minutes / 60)} h ${minutes % 60} min`
}

export function roundUpToNextQuarter(date: Time) {
  const rounded = new Date(date)
  rounded.setMinutes(Math.ceil(rounded.getMinutes() / 15) * 15, 0, 0)
  return rounded.toISOString()
}
