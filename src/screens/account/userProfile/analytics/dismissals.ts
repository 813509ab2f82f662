/*
 * Makes charts of how and when wickets fall, for batters and for bowlers. The two functions for
 * the types of outs write their own sentences and leave the drawing to `outTypeCharts`, which
 * gives a ring and bars over the same entries, so that both colour a type alike. `outBetween`
 * pairs two charts of ranges instead.
 */
import type { Counts } from '#/api/playerInsights'

import {
  colouredBars,
  colouredRing,
  countsChart,
  highest,
  lowest,
  type Entry,
  type InsightChart,
  type Outlier,
} from './figures'

/**
 * A key that is not listed here is shown as it comes.
 */
const outTypesObj: Record<string, string> = {
  bowled: 'Bowled',
  caught: 'Caught',
  caughtBehind: 'Caught Behind',
  hitWicket: 'Hit Wicket',
  lbw: 'LBW',
  mankading: 'Mankading',
  objectingField: 'Objecting Field',
  retiredHurt: 'Retired Hurt',
  retiredOut: 'Retired Out',
  runout: 'Runout',
  stumped: 'Stumped',
}

/**
 * The first group of sentences belongs to the ring and the second to the bars. If every count is
 * 0, the ring goes and takes its sentences with it.
 */
function outTypeCharts(counts: Counts, [first, second]: InsightChart['sentences'][]): InsightChart[] {
  const entries = Object.entries(counts).map(([key, count]): Entry => [outTypesObj[key] ?? key, count])
  if (!entries.length) return []
  return [
    // Without any outs there is nothing to draw a ring of.
    ...(highest(entries)
      ? [{ ring: colouredRing(entries, ([label, count]) => `${label} (${count})`), sentences: first }]
      : []),
    { bars: colouredBars(entries), angle: entries.length > 3 ? 55 : 0, sentences: second },
  ]
}

/** How a batter got out. */
export function battingOutTypes(counts: Counts = {}) {
  // The sentences use the raw keys, not the labels. Of 4 bowled, 9 caught, 0 lbw and 2 runout,
  // caught has 60% and runout 13%; lbw is skipped as 0. A share that rounds to 0 is not told.
  const [most, least] = [highest, lowest].map((find) => {
    const type = find(Object.entries(counts))
    return [!!type?.share && `Have ${type.share}% probability to get dismissed by being ${type.name} out`]
  })
  return outTypeCharts(counts, [most, least])
}

/** How a bowler's wickets fell. */
export function bowlingOutTypes(counts: Counts = {}) {
  const most = highest(Object.entries(counts))
  return outTypeCharts(counts, [undefined, [most && `Gets a dismissal ${most.share}% by ${most.name}`]])
}

/** How many balls a batter had faced, and how many runs he had made, each time he got out. */
export function outBetween(byBalls: Counts = {}, byRuns: Counts = {}): InsightChart[] {
  const [balls, runs] = [Object.entries(byBalls), Object.entries(byRuns)]
  // Both charts come or neither does.
  if (!balls.length || !runs.length) return []
  const chart = (entries: Entry[], xAxisLabel: string, write: (most: Outlier) => string) =>
    countsChart(entries, [xAxisLabel, 'No.Of. Times out'], write)
  return [
    chart(balls, 'Balls', ({ name, share }) => `Have ${share}% probability of getting out between ${name} balls`),
    chart(runs, 'Runs', ({ name, share }) => `Scored between ${name} runs ${share}% of time before getting out`),
  ]
}
