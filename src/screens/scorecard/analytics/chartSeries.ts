import type { ChartDataSets, OverFigures, RunKind } from '#/api/matchInsights'
import { filterNumbers } from '#/core/format'
import type { ChartPoint } from '#/ui/charts/points'

/** The points of team one and those of team two. */
export type TeamSeries = [one: ChartPoint[], two: ChartPoint[]]

/** Lines begin where the innings does. */
const fromZero = (points: ChartPoint[]) => (points.length ? [{ x: 0, y: 0 }, ...points] : [])

const runKinds: [label: string, kind: RunKind][] = [
  ['Extras', 'extras'],
  ['6s', 'sixers'],
  ['5s', 'fives'],
  ['4s', 'fours'],
  ['3s', 'threes'],
  ['2s', 'doubles'],
  ['1s', 'singles'],
]

export function typesOfRunsSeries(data?: ChartDataSets): TeamSeries {
  const series = (team: 'team1' | 'team2') => {
    const counts = data?.typeOfRuns?.[team]
    return counts ? runKinds.map(([x, kind]) => ({ x, y: counts[kind] ?? 0 })) : []
  }
  return [series('team1'), series('team2')]
}

export function runRateSeries(data?: ChartDataSets): TeamSeries {
  const series = (rates?: unknown[]) => fromZero(filterNumbers(rates).map((y, index) => ({ x: index + 1, y })))
  return [series(data?.team1RRChartData), series(data?.team2RRChartData)]
}

/** What a side had after each over. */
export function wormSeries(data?: ChartDataSets): TeamSeries {
  const series = (overs: OverFigures[] = []) =>
    fromZero(overs.map(({ over = 0, totalRuns = 0 }) => ({ x: over, y: totalRuns })))
  return [series(data?.overAndWorm?.team1), series(data?.overAndWorm?.team2)]
}

/** What each over brought, and how many wickets fell in it. */
export function overByOverSeries(data?: ChartDataSets): TeamSeries {
  const series = (overs: OverFigures[] = []) =>
    fromZero(
      overs.map(({ over = 0, runs = 0, wickets }) => ({ x: over, y: runs, extra: wickets ? `${wickets}w` : '' })),
    )
  return [series(data?.overAndWorm?.team1), series(data?.overAndWorm?.team2)]
}

/** Every how many overs one is named, so that the names have room. */
export function labelInterval(data?: ChartDataSets) {
  const { team1, team2 } = data?.overAndWorm ?? {}
  const overs = Math.max(team1?.length ?? 0, team2?.length ?? 0)
  return overs > 20 ? Math.floor(overs / 10) : 1
}
