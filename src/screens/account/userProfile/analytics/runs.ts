/*
 * Turns a batter's figures by position and the run breakdowns of batters and bowlers into lists of
 * charts. Rows first become name and value pairs, and those pairs feed both the bars or rings and
 * the search for the highest one, which supplies the sentence under a chart. Input that is absent
 * gives an empty list instead of a chart without content, so callers can spread or render the
 * result as it is.
 */
import type { BattingPositions, RunsBreakdownRow } from '#/api/playerInsights'
import { quotientText } from '#/scoring/engine/arithmetic/quotients'

import { colouredRing, countsChart, highest, percent, type Entry, type InsightChart, type Outlier } from './figures'

/** What a batter made at each place of the order. */
export function positions({ innings, runs, averages, strikeRates }: BattingPositions = {}): InsightChart[] {
  // Builds one chart as a list of one or none, so that the spreads below simply drop a figure that
  // has nothing to tell.
  const chart = (
    values: number[] = [],
    yAxisLabel: string,
    write: (position: Entry[0], value: number) => string,
  ): InsightChart[] => {
    // The place in the list is the batting position, counted from 1, and values below zero are
    // raised to 0: [30, -1, 45] becomes [1, 30], [2, 0], [3, 45].
    const entries = values.map((value, index): Entry => [index + 1, Math.max(0, value)])
    const best = highest(entries)
    if (!best) return []
    const bars = entries.map(([x, y]) => ({ x, y }))
    return [{ bars, xAxisLabel: 'Position', yAxisLabel, sentences: [write(best.name, best.value)] }]
  }
  return [
    ...chart(innings, 'Matches', (position) => `Frequently bats at position ${position}`),
    ...chart(runs, 'Runs', (position) => `Scored most runs batting at position ${position}`),
    ...chart(averages, 'Average', (position, value) => `Averages ${value} when batting at position ${position}`),
    ...chart(strikeRates, 'Strike Rate', (position, value) => {
      return `Strikes at ${quotientText(value, 1, 2)} when batting at position ${position}`
    }),
  ]
}

/**
 * A row without runs counts as a dot ball: 4 is named "4s", a missing value "0s".
 */
const nameOf = ({ runs = 0 }: RunsBreakdownRow) => `${runs}s`
const totals = (rows: RunsBreakdownRow[]) => rows.map((row): Entry => [nameOf(row), row.total])

/** The strokes that brought the most runs. */
export const mostRuns = (rows: RunsBreakdownRow[] = []) => highest(totals(rows))

type Write = (most: Outlier) => string

/** What the strokes brought and how often they came, each with what can be read from it. */
function breakdownCharts(rows: RunsBreakdownRow[], writeTotals: Write, writeTimes: Write): InsightChart[] {
  if (!rows.length) return []
  const all = totals(rows)
  const times = rows.map((row): Entry => [nameOf(row), row.noOfTimes])
  // Rows worth 0 runs stay out of the ring, and when no stroke stands out as the highest there is
  // no ring at all. The percentages in its captions are still reckoned against all rows.
  const scoring = mostRuns(rows) ? totals(rows.filter(({ runs }) => runs)) : []
  return [
    countsChart(all, ['Runs', 'Total'], writeTotals),
    countsChart(times, ['Runs', 'No.of Times'], writeTimes),
    ...(scoring.length
      ? [{ ring: colouredRing(scoring, ([name, total]) => `${name} (${percent(total, all, 2)}%)`) }]
      : []),
  ]
}

/** The strokes that a batter made. */
export const batterRuns = (rows: RunsBreakdownRow[] = []) =>
  breakdownCharts(
    rows,
    ({ name, share }) => `Most likely to hit ${name}, ${share}% of the times`,
    ({ name, share }) => `Most likely to play ${name}, ${share}% of the times`,
  )

/** The strokes that were made off a bowler. */
export const bowlerRuns = (rows: RunsBreakdownRow[] = [], bowler: string) =>
  breakdownCharts(
    rows,
    ({ name, share }) => `Batsmen scores ${name} when they face ${bowler} bowling ${share}% of the time.`,
    ({ name, share }) => `Gave ${share}% of the total runs to the batsmen via ${name}`,
  )
