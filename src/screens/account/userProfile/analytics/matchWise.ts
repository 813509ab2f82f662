import type { MatchWiseStats } from '#/api/playerInsights'
import { parseDate } from '#/core/dates'

import type { Entry, InsightChart } from './figures'

const between = 15

/** Some of a list, picked by chance. */
function anyOf<Item>(items: Item[], count: number) {
  return items
    .map((item) => ({ item, chance: Math.random() }))
    .sort((one, other) => one.chance - other.chance)
    .slice(0, count)
    .map(({ item }) => item)
}

/** The first match, the last one, and some of those in between. The matches are told with the days as names. */
export function matchWiseChart(matches: Entry[], yAxisLabel: string): InsightChart[] {
  if (!matches.length) return []
  const timeOf = ([day]: Entry) => parseDate(String(day))?.getTime() ?? 0
  const inOrder = (entries: Entry[]) => [...entries].sort((one, other) => timeOf(one) - timeOf(other))
  const [first, ...others] = inOrder(matches)
  const last = others.pop()
  const shown = [first!, ...inOrder(anyOf(others, between)), ...(last ? [last] : [])]
  const bars = shown.map(([x, y]) => ({ x, y }))
  return [{ bars, xAxisLabel: 'Date', yAxisLabel, angle: bars.length > 2 ? 55 : 0 }]
}

export const runsPerInnings = ({ battingStats = [] }: MatchWiseStats = {}) =>
  matchWiseChart(
    battingStats.map(({ matchDate = '', runs = 0 }) => [matchDate, runs]),
    'Runs',
  )

export const wicketsPerInnings = ({ bowlingStats = [] }: MatchWiseStats = {}) =>
  matchWiseChart(
    bowlingStats.map(({ matchDate = '', wickets = 0 }) => [matchDate, wickets]),
    'Wickets',
  )
