/*
 * Pins down how texts from the service become days, times and waiting times, and what happens to
 * texts that are neither. Expected days are built on the local clock, as `parseDate` does, while
 * full moments are expected in UTC. Where the result depends on the present, fake timers set it.
 */
import * as dates from './dates'

/**
 * Months count from 0, so 2 is March.
 */
const at = (hour: number, minute: number, second = 0) => new Date(2024, 2, 5, hour, minute, second)

// An hour above 23 or a bare number is no clock time and stays as it came; only "TBD" and a
// missing time turn empty.
test.each([
  ['9:05 pm', '09:05 PM'],
  ['07:30pm', '07:30 PM'],
  ['06:30:00.000 PM', '06:30 PM'],
  ['9:30:00.000 AM', '09:30 AM'],
  ['12:30 AM', '12:30 AM'],
  ['12:15:00.000 PM', '12:15 PM'],
  ['7 PM', '07:00 PM'],
  ['19:00', '07:00 PM'],
  ['00:05', '12:05 AM'],
  ['TBD', ''],
  [undefined, ''],
  ['After lunch', 'After lunch'],
  ['25:00', '25:00'],
  ['2024', '2024'],
])('the time "%s" shows as "%s"', (time, shown) => {
  expect(dates.formatTimeTo12Hour(time)).toBe(shown)
  expect(dates.formatTime(time)).toBe(shown)
})

test('a moment shows in UTC', () => {
  expect(dates.formatTime('2024-03-05T21:05:00Z')).toBe('9:05 PM')
  expect(dates.formatTime(Date.UTC(2024, 2, 5, 21, 5))).toBe('9:05 PM')
})

test.each([
  ['03/05/2024', 'Mar 05, 2024'],
  ['2024-03-05', 'Mar 05, 2024'],
  ['2024/03/05', 'Mar 05, 2024'],
  ['2024-03-05T00:00:00Z', 'Mar 05, 2024'],
  ['TBD', 'TBD'],
  ['02/30/2024', '02/30/2024'],
  ['', ''],
])('the date "%s" shows as "%s"', (dateString, shown) => expect(dates.formatDate({ dateString })).toBe(shown))

// Without a form the month comes first, so 13 is refused and not swapped with the day.
test('a day is read in the order that its form says', () => {
  expect(dates.parseDate('05/03/2024', 'DD/MM/YYYY')).toEqual(at(0, 0))
  expect(dates.parseDate('03/05/2024')).toEqual(at(0, 0))
  expect(dates.parseDate('13/05/2024')).toBeUndefined()
})

describe('the time until a fixture starts', () => {
  afterEach(() => jest.useRealTimers())

  // Minutes are rounded down: at 18:29:30 half a minute is left, which counts as 0 and shows
  // nothing. 12:15 AM is 00:15, long past at nine.
  test.each([
    [at(16, 0), '06:30:00.000 PM', '2 h 30 min'],
    [at(16, 0), '4:45 PM', '45 min'],
    [at(18, 29, 30), '06:30:00.000 PM', ''],
    [at(9, 0), '12:15:00.000 AM', ''],
    [at(9, 0), '12:15:00.000 PM', '3 h 15 min'],
    [at(9, 0), 'TBD', ''],
  ])('at %s one at %s starts in "%s"', (now, time, left) => {
    jest.useFakeTimers({ now })
    expect(dates.calculateTimeDifference({ date: '03/05/2024', time })).toBe(left)
    expect(dates.calculateTimeDifference({ date: 'TBD', time })).toBe('')
  })

  test('is told for those of today', () => {
    jest.useFakeTimers({ now: at(23, 59) })
    // A missing day has to be compared as NaN, because dayjs takes undefined for the present
    // moment.
    expect(['03/05/2024', '03/06/2024', 'TBD', undefined].map((day) => dates.isToday(day))).toEqual([
      true,
      false,
      false,
      false,
    ])
  })
})

// 46 minutes round up to 60, which `setMinutes` carries over into 11:00.
test.each([
  [at(10, 46, 30), at(11, 0)],
  [at(10, 15, 30), at(10, 15)],
])('the next full quarter of %s', (time, quarter) =>
  expect(dates.roundUpToNextQuarter(time)).toBe(quarter.toISOString()),
)
