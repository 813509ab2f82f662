/** Options of a pick list for the whole numbers after `startWith` up to `length`. */
export const getNumbersStartWith = ({ startWith, length }: { startWith: number; length: number }) =>
  Array.from({ length: Math.max(0, length - startWith) }, (_, i) => startWith + i + 1).map((value) => ({
    id: String(value),
    value,
  }))

export const getNumbersData = (length: number) => getNumbersStartWith({ startWith: 0, length })

/** The form in which a stream's start takes the server's address. */
export const removeRTMPPrefix = (address?: string) => address?.replace(/^rtmp:\/\//, '')

/** Whether a number lies between two others, neither of which counts. */
export const isBetween = ({ num, lower, upper }: { num: number; lower: number; upper: number }) =>
  lower < num && num < upper
