/*
 * Draws two series as smooth curves in one plot. Both share one pair of scales, which turn data
 * values into places inside the plot area. The same scales yield the ticks, so curves, dots and
 * grid agree.
 */
import { max } from 'd3-array'
import { curveNatural, line } from 'd3-shape'
import type { ReactNode } from 'react'

import type { DrawnPath } from '../kit/Drawing'
import { ChartFrame, Plot, usePlotArea } from './Plot'
import { chartBottom, chartColorsObj, linearScale, lineChartTop, safeNumber, type ChartPoint } from './points'

interface CustomizedLineChart2Props {
  /** The second series may be empty. */
  data: [first: ChartPoint[], second: ChartPoint[]]
  xAxisLabel?: string
  yAxisLabel?: string
  renderLegend?: ReactNode
}

/** One or two smooth lines with a dot at each of their points. */
export function CustomizedLineChart2({ data, ...frame }: CustomizedLineChart2Props) {
  const area = usePlotArea()
  const x = linearScale([0, max(data.flat(), (point) => Number(point.x)) ?? 1], [area.left, area.right], 8)
  // The range runs from bottom to top because screen y grows downwards.
  const y = linearScale([chartBottom(data), lineChartTop(data)], [area.bottom, area.top])
  const wayOf = line<ChartPoint>()
    .x((point) => x.at(Number(point.x)))
    .y((point) => y.at(safeNumber(point.y)))
  const paths = data.flatMap((points, series): DrawnPath[] => {
    const stroke = chartColorsObj[series]
    // A stroke .01 long but 6 wide, which shows as a dot.
    const dots = points.map((point) => `M${x.at(Number(point.x))} ${y.at(safeNumber(point.y))}l0 .01`)
    // For an empty series d3 gives null, so its path becomes an empty string.
    return [
      { d: wayOf.curve(curveNatural)(points) ?? '', stroke, strokeWidth: 2 },
      { d: dots.join(''), stroke, strokeWidth: 6 },
    ]
  })
  return (
    <ChartFrame {...frame}>
      <Plot area={area} xTicks={x.ticks} yTicks={y.ticks} paths={paths} />
    </ChartFrame>
  )
}
