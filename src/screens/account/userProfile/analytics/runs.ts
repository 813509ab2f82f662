import type { BattingPositions, RunsBreakdownRow } from '#/api/playerInsights'
import { quotientText } from '#/scoring/engine/arithmetic/rates'

import { colouredBars, colouredRing, highest, percent, type Entry, type InsightChart } from './figures'

/** What a batter made at each place of the order. */
export function positions({ innings, runs, averages, strikeRates }: BattingPositions = {}): InsightChart[] {
  const chart = (
    values: number[] = [],
    yAxisLabel: string,
    write: (position: Entry[0], value: number) => string,
  ): InsightChart[] => {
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

const nameOf = ({ runs }: RunsBreakdownRow) => `${runs}s`
const totals = (rows: RunsBreakdownRow[]) => rows.map((row): Entry => [nameOf(row), row.total])
const times = (rows: RunsBreakdownRow[]) => rows.map((row): Entry => [nameOf(row), row.noOfTimes])

/** The strokes that brought the most runs. */
export const mostRuns = (rows: RunsBreakdownRow[] = []) => highest(totals(rows))

function breakdownCharts(rows: RunsBreakdownRow[], sentences: InsightChart['sentences'] = []): InsightChart[] {
  if (!rows.length) return []
  const all = totals(rows)
  const scoring = mostRuns(rows) ? totals(rows.filter(({ runs }) => runs)) : []
  return [
    { bars: colouredBars(all), xAxisLabel: 'Runs', yAxisLabel: 'Total', sentences: [sentences[0]] },
    { bars: colouredBars(times(rows)), xAxisLabel: 'Runs', yAxisLabel: 'No.of Times', sentences: [sentences[1]] },
    ...(scoring.length
      ? [{ ring: colouredRing(scoring, ([name, total]) => `${name} (${percent(total, all, 2)}%)`) }]
      : []),
  ]
}

/** The strokes that a batter made. */
export function batterRuns(rows: RunsBreakdownRow[] = []) {
  const [hits, plays] = [mostRuns(rows), highest(times(rows))]
  return breakdownCharts(rows, [
    hits && `Most likely to hit ${hits.name}, ${hits.share}% of the times`,
    plays && `Most likely to play ${plays.name}, ${plays.share}% of the times`,
  ])
}

/** The strokes that were made off a bowler. */
export function bowlerRuns(rows: RunsBreakdownRow[] = [], bowler: string) {
  const [hits, gives] = [mostRuns(rows), highest(times(rows))]
  return breakdownCharts(rows, [
    hits && `Batsmen scores ${hits.name} when they face ${bowler} bowling ${hits.share}% of the time.`,
    gives && `Gave ${gives.share}% of the total runs to the batsmen via ${gives.name}`,
  ])
}
