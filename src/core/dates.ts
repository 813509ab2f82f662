import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import utc from 'dayjs/plugin/utc'

dayjs.extend(customParseFormat)
dayjs.extend(utc)

type Time = string | number | Date

export const formatDate = ({ dateString, format = 'MMM DD, YYYY' }: { dateString: string; format?: string }) =>
  dayjs(dateString, 'MM/DD/YYYY').format(format)

export const convertToTimeString = (time: Time, offset = '+00:00') => dayjs(time).utcOffset(offset).format('h:mm A')

export const formatTime = (time: string) =>
  /^(0?[1-9]|1[0-2]):[0-5]\d ?[ap]m$/i.test(time) ? time : convertToTimeString(time)

/** "19:00", "7 PM" and "7:00 PM" all read as 07:00 PM. */
export function formatTimeTo12Hour(text?: string) {
  if (!text || text === 'TBD') return ''
  const [time = '', period] = text.split(' ')
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  const hourOfDay = period === 'PM' && hour < 12 ? hour + 12 : period === 'AM' && hour === 12 ? 0 : hour
  return dayjs().hour(hourOfDay).minute(minute).format('hh:mm A')
}

export const formatTimestampToTime = (time: Time) => dayjs(time).format('hh:mm a')

export function roundUpToNextQuarter(date: Time) {
  const rounded = new Date(date)
  rounded.setMinutes(Math.ceil(rounded.getMinutes() / 15) * 15, 0, 0)
  return rounded.toISOString()
}
