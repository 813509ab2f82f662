/**
 * The sample season was written down in the first days of May. It lies around today, so that matches have been played, one is
 * under way and others are to come; only tests, which know its days by heart, name their own day in SAMPLE_DAY.
 */

const DAY = 86_400_000
const writtenOn = Date.UTC(2026, 4, 5)

const now = new Date()
const today = process.env.SAMPLE_DAY
  ? Date.parse(`${process.env.SAMPLE_DAY} UTC`)
  : Date.UTC(now.getFullYear(), now.getMonth(), now.getDate())

/** As the service writes a day: "05/03/2026". */
export const monthFirst = (day: Date) => day.toISOString().replace(/(....)-(..)-(..).*/, '$2/$3/$1')

/** The day of a moment on the clocks of this place. */
export const localDay = (moment: Date) =>
  monthFirst(new Date(Date.UTC(moment.getFullYear(), moment.getMonth(), moment.getDate())))

/** Where a day of the season lies that was written down, and so many days after it. */
export const seasonDate = (written: string, daysAfter = 0) =>
  new Date(Date.parse(`${written} UTC`) + today - writtenOn + daysAfter * DAY)

export const seasonDay = (written: string, daysAfter?: number) => monthFirst(seasonDate(written, daysAfter))
