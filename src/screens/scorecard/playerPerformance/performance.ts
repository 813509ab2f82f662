import { safeToNumber } from '#/core/format'
import type { ChartPoint } from '#/ui/charts/points'

/** What the player had after each ball; balls of a bowler come as records. */
export function progression(balls: ({ values1?: number } | number | null)[] = []): ChartPoint[] {
  let total = 0
  return balls.map((ball, index) => {
    total += safeToNumber(typeof ball === 'object' ? ball?.values1 : ball)
    return { x: index + 1, y: total }
  })
}

const runsBreakdownColorsObj: Record<string, string> = {
  0: '#dc5358',
  1: '#1e3a8a',
  2: '#ac91c7',
  3: '#6d54dd',
  4: '#009788',
  6: '#cedc39',
}

/** How often each number of runs came, and what that made together. */
export function runsBars(counts: Record<string, number> = {}) {
  const times = Object.entries(counts)
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([runs, y]): ChartPoint => ({ x: runs, y, fill: runsBreakdownColorsObj[runs] }))
  const totals = times.filter(({ x }) => x !== '0').map((bar) => ({ ...bar, y: Number(bar.x) * bar.y }))
  return { times, totals }
}
