import type { ChartDataSets, ExtrasKind } from '#/api/matchInsights'
import { getWicketTypes } from '#/core/cricketTables'
import { safeToNumber } from '#/core/format'
import { quotientText } from '#/scoring/engine/arithmetic/quotients'
import type { TeamSeries } from '#/screens/scorecard/analytics/chartSeries'
import type { Slice } from '#/ui/charts/ChartLegend'
import type { ChartPoint } from '#/ui/charts/points'

/** The kinds of extras, in the order in which they are listed. */
const extrasTypesColorsObj: Record<ExtrasKind, { label: string; color: string }> = {
  byes: { label: 'Byes', color: 'rgb(254, 176, 25)' },
  lbyes: { label: 'Leg Byes', color: 'rgb(0, 227, 150)' },
  wides: { label: 'Wides', color: 'rgb(0, 143, 251)' },
  noballs: { label: 'No Balls', color: 'rgb(255, 69, 96)' },
}

/** The extras of a team, or of both. */
export const extrasSlices = (extras: ChartDataSets['extras'], teamId: string | number) =>
  Object.entries(extrasTypesColorsObj).map(([kind, { label, color }]) => {
    const of = (id: '1' | '2') =>
      teamId === 'both' || teamId === id ? safeToNumber(extras?.[`team${id}`]?.[kind as ExtrasKind]) : 0
    const value = of('1') + of('2')
    return { value, color, text: `${label} (${value})` }
  })

/** The colours of the balls of an over. */
const boundaryBallPercentageColorObj = ['#dc5357', '#aa91c6', '#6c53dc', '#039588', '#ccdc39', '#ff9800']

/** A share for each ball of the over. */
export const ballSlices = (shares: unknown[]): Slice[] =>
  shares.map((share, index) => {
    const value = safeToNumber(share)
    return {
      value,
      color: boundaryBallPercentageColorObj[index % boundaryBallPercentageColorObj.length]!,
      text: `Ball ${index + 1} (${quotientText(value, 1, 2)}%)`,
    }
  })

/** The lists of both sides, added up ball by ball. */
export function boundaryShares(insight?: Record<string, unknown> | null) {
  const lists = Object.values(insight ?? {}).filter((list) => Array.isArray(list))
  const balls = Math.max(0, ...lists.map((list) => list.length))
  return Array.from({ length: balls }, (_, ball) =>
    lists.reduce((sum: number, list) => sum + safeToNumber(list[ball]), 0),
  )
}

/** How the wickets of both teams fell, by the codes of the insight. */
export function outTypesSeries(insight?: Record<string, number[]> | null): TeamSeries {
  const series = (index: 0 | 1): ChartPoint[] =>
    Object.entries(insight ?? {}).map(([code, counts]) => ({ x: getWicketTypes(code), y: counts?.[index] ?? 0 }))
  return [series(0), series(1)]
}
