/*
 * Checks how stored days and times are read and written. Results are compared as local clock
 * readings, so the expectations hold in whatever zone the tests run.
 */
import dayjs from 'dayjs'

import { dayText, readDay, readTime, timeText } from './dateTimes'

const today = dayjs().format('YYYY-MM-DD')
/**
 * Lets undefined through, which is how an unreadable time shows up in the table below.
 */
const local = (date?: Date) => date && dayjs(date).format('YYYY-MM-DD HH:mm:ss')

test.each([
  ['9:05 PM', `${today} 21:05:00`],
  ['9:05PM', `${today} 21:05:00`],
  ['09:05 pm', `${today} 21:05:00`],
  ['12:30 AM', `${today} 00:30:00`],
  ['06:30:00.000 PM', `${today} 18:30:00`],
  ['21:05', `${today} 21:05:00`],
  ['2024-03-05T21:05:40', '2024-03-05 21:05:40'],
  // Picked in another zone.
  ['2024-03-05T21:05:00+07:30', '2024-03-05 21:05:00'],
  ['21.05', undefined],
  ['25:00', undefined],
  ['soon', undefined],
  ['', undefined],
])('the stored time "%s" is read as %s', (stored, expected) => expect(local(readTime(stored))).toBe(expected))

test('a picked time is kept to the minute, with the offset of this place', () => {
  // Months count from 0, so 2 is March. The 42 seconds are there to be cut off.
  const picked = new Date(2024, 2, 5, 21, 5, 42)
  expect(timeText(picked)).toMatch(/^2024-03-05T21:05:00[+-]\d\d:\d\d$/)
  expect(local(readTime(timeText(picked)))).toBe('2024-03-05 21:05:00')
})

test.each(['2024-05-03T00:00:00Z', '2024-05-03T23:30:00.000Z', '2024-05-03'])(
  'the day of %s stays the same',
  (stored) => {
    // Midnight of the local day, although the stored text ends in Z.
    expect(readDay(stored)).toEqual(new Date(2024, 4, 3))
    expect(dayText(readDay(stored)!)).toBe('2024-05-03T00:00:00Z')
  },
)
