import { safeToNumber } from '#/core/format'
import { quotientText } from '#/scoring/engine/arithmetic/quotients'
import type { Slice } from '#/ui/charts/ChartLegend'
import type { ChartPoint } from '#/ui/charts/points'

/** A chart of a card, with what can be read from it. */
export interface InsightChart {
  bars?: ChartPoint[]
  ring?: Slice[]
  xAxisLabel?: string
  yAxisLabel?: string
  /** Turns the names below the bars, in degrees. */
  angle?: number
  /** Those that have nothing to say are missing. */
  sentences?: (string | false | undefined)[]
}

/** What is counted, and how often it came; or a figure with its name. */
export type Entry = [name: string | number, value: number]

export interface Outlier {
  name: string | number
  value: number
  /** Of all values, in whole percent. */
  share: number
}

/** The service may leave out what didn't come. */
const sum = (entries: Entry[]) => entries.reduce((total, [, value]) => total + safeToNumber(value), 0)

/** A share of some figures in percent. */
export const percent = (value: number, entries: Entry[], decimals = 0) =>
  quotientText(100 * value, sum(entries) || 1, decimals)

function outlier(entries: Entry[], isFurther: (value: number, other: number) => boolean): Outlier | undefined {
  const counted = entries.filter(([, value]) => value > 0)
  const [first] = counted
  if (!first) return undefined
  const [name, value] = counted.reduce((best, entry) => (isFurther(best[1], entry[1]) ? best : entry), first)
  return { name, value, share: Number(percent(value, entries)) }
}

/** The last one of the highest; none where nothing is above 0. */
export const highest = (entries: Entry[]) => outlier(entries, (value, other) => value > other)

/** The last one of the lowest above 0. */
export const lowest = (entries: Entry[]) => outlier(entries, (value, other) => value < other)

const colorsObj = [
  ...['#DC5357', '#AB91C6', '#6D53DC', '#009688', '#CDDC39', '#FF9800', '#5FB7E5', '#9E9E9E', '#607D8B', '#E91E63'],
  ...['#03A9F4', '#8BC34A', '#9933CC', '#00FF99', '#990000', '#FF9966', '#CCFF33', '#666600', '#330066', '#FFEB3B'],
]

/** A bar for each entry, in a colour of its own as long as there are some. */
export const colouredBars = (entries: Entry[]): ChartPoint[] =>
  entries.map(([x, y], index) => ({ x, y, fill: colorsObj[index] }))

/** Bars with long names, which are turned where many of them have no room beside each other. */
export const namedBars = (entries: Entry[]) => ({
  bars: colouredBars(entries),
  angle: entries.length > 7 && entries.some(([name]) => String(name).length > 2) ? 55 : 0,
})

/** A chart of counts, with what can be read from the highest of them. */
export function countsChart(
  entries: Entry[],
  [xAxisLabel, yAxisLabel]: [string, string],
  write: (most: Outlier) => string,
): InsightChart {
  const most = highest(entries)
  return { ...namedBars(entries), xAxisLabel, yAxisLabel, sentences: [most && write(most)] }
}

/** A slice for each entry. What is 0 has no text, and keeps its colour from the others. */
export const colouredRing = (entries: Entry[], textOf: (entry: Entry) => string): Slice[] =>
  entries.map((entry, index) => ({
    value: entry[1],
    color: colorsObj[index % colorsObj.length]!,
    text: entry[1] > 0 ? textOf(entry) : undefined,
  }))
