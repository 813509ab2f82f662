import { max, ticks } from 'd3-array'

import { newDesignColors } from '../theme/palettes'

/** A point of a line, a bar, or a slice of a ring. */
export interface ChartPoint {
  x: number | string
  y: number
  /** The colour of this bar alone. */
  fill?: string
  /** Stands on this bar. */
  extra?: string
}

/** The first and the second series of a chart; in a match, those of team one and team two. */
export const chartColorsObj = [newDesignColors.primaryColor, newDesignColors.orange] as const

/** The value, if it is a number that can be drawn. */
export const safeNumber = (value: unknown, fallback = 0) =>
  typeof value === 'number' && !Number.isNaN(value) ? value : fallback

export const highestOf = (points: ChartPoint[]) => max(points, ({ y }) => safeNumber(y)) ?? 0

/** Where a line chart ends: some room above the highest point of all. */
export const lineChartTop = (series: ChartPoint[][]) => Math.max(...series.map(highestOf)) + 5

/** Where a chart begins: at 0, or at the lowest point, since wickets of pair cricket take runs away. */
export const chartBottom = (series: ChartPoint[][]) => Math.min(0, ...series.flat().map(({ y }) => safeNumber(y)))

/**
 * A straight scale: where a value lies between two places, and the round values to write beside it. Most charts count
 * something, so that a short scale names no halves.
 */
export function linearScale([first, last]: [number, number], [from, to]: [number, number], count = 5) {
  const at = (value: number) => from + ((value - first) / (last - first || 1)) * (to - from)
  return {
    at,
    ticks: ticks(first, last, Math.min(count, Math.max(1, last - first))).map((value) => ({
      place: at(value),
      // Longer numbers would run into the name of the axis.
      text: value && last >= 10_000 ? `${value / 1000}k` : String(value),
    })),
  }
}

interface BarPlaces {
  /** The length of the axis. */
  length: number
  categories: number
  isPaired: boolean
  /** How far the two bars of a category stand apart, where there is room. */
  offset: number
}

/** How wide the bars of a chart are, and how far the two of a category stand apart. Pairs have a gap between them. */
export function barPlaces({ length, categories, isPaired, offset }: BarPlaces) {
  const step = length / Math.max(1, categories)
  if (!isPaired) return { step, apart: 0, thickness: Math.min(20, 0.7 * step) }
  const apart = Math.min(offset, 0.4 * step)
  return { step, apart, thickness: Math.min(20, apart) }
}
