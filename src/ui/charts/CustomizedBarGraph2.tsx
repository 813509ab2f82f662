import type { ReactNode } from 'react'

import type { DrawnPath } from '../kit/Drawing'
import { ChartFrame, Plot, usePlotArea, type PlotLabel } from './Plot'
import { barPlaces, chartBottom, chartColorsObj, highestOf, linearScale, safeNumber, type ChartPoint } from './points'

interface GraphProps {
  xAxisLabel?: string
  yAxisLabel?: string
  renderLegend?: ReactNode
  /** Bars grow to the right, and the categories stand one above the other. */
  horizontal?: boolean
}

interface CustomizedBarGraph2Props extends GraphProps {
  /** The bars of both series at the same place stand side by side. */
  data: ChartPoint[][]
  /** How far the two bars of a category stand apart, where there is room. */
  offset?: number
  /** Turns the names of the categories, in degrees. */
  angle?: number
  /** Prints only every so many names of categories, or fewer where they would touch. */
  hideXlabelInterval?: number
}

/** A bar with its far corners rounded, from its base on. */
function bar(isHorizontal: boolean, middle: number, thickness: number, from: number, to: number) {
  const radius = Math.min(2, thickness / 2, Math.abs(to - from))
  const [near, far] = [middle - thickness / 2, middle + thickness / 2]
  const turn = to - Math.sign(to - from) * radius
  return isHorizontal
    ? `M${from} ${near}H${turn}Q${to} ${near} ${to} ${near + radius}V${far - radius}Q${to} ${far} ${turn} ${far}H${from}Z`
    : `M${near} ${from}V${turn}Q${near} ${to} ${near + radius} ${to}H${far - radius}Q${far} ${to} ${far} ${turn}V${from}Z`
}

/** Two figures and a gap. */
const widthOfNumbers = 16

/** Bars for one or two series. */
export function CustomizedBarGraph2({
  data,
  horizontal = false,
  offset = 7,
  angle = 0,
  hideXlabelInterval,
  ...frame
}: CustomizedBarGraph2Props) {
  const area = usePlotArea({ ...(angle && { below: 75 }) })
  const [first = [], second = []] = data
  const names = first.length > second.length ? first : second
  const [from, to] = horizontal ? [area.bottom, area.top] : [area.left, area.right]
  const { step, apart, thickness } = barPlaces({
    length: Math.abs(to - from),
    categories: names.length,
    isPaired: second.length > 0,
    offset: safeNumber(offset, 7),
  })
  const direction = Math.sign(to - from)
  const middleOf = (index: number) => from + direction * (index + 0.5) * step
  const highest = Math.max(highestOf(first), highestOf(second)) || 1
  const ends: [number, number] = horizontal ? [area.left, area.right] : [area.bottom, area.top]
  const value = linearScale([chartBottom(data), highest], ends)
  const base = value.at(0)

  const paths: DrawnPath[] = []
  const labels: PlotLabel[] = []
  for (const [series, points] of [first, second].entries()) {
    for (const [index, { y, fill = chartColorsObj[series], extra }] of points.entries()) {
      const middle = middleOf(index) + (series ? apart : -apart) / 2
      const top = value.at(safeNumber(y))
      if (top !== base) paths.push({ d: bar(horizontal, middle, thickness, base, top), fill })
      // The labels of the second series stand higher, or neighbours would run into each other.
      if (extra)
        labels.push({
          x: middle,
          y: Math.max(0, Math.min(top, base) - 14 - 20 * series),
          text: extra,
          color: chartColorsObj[series],
        })
    }
  }
  const interval = hideXlabelInterval ? Math.max(hideXlabelInterval, Math.ceil(widthOfNumbers / step)) : 1
  const categories = names.map(({ x }, index) => ({
    place: middleOf(index),
    text: index % interval ? '' : String(x),
  }))
  return (
    <ChartFrame {...frame}>
      <Plot
        area={area}
        xTicks={horizontal ? value.ticks : categories}
        yTicks={horizontal ? categories : value.ticks}
        xTickAngle={horizontal ? 0 : safeNumber(angle)}
        paths={paths}
        labels={labels}
      />
    </ChartFrame>
  )
}

interface CustomizedBarGraphProps extends GraphProps {
  data?: ChartPoint[]
}

/** Bars for a single series. */
export const CustomizedBarGraph = ({ data = [], ...graph }: CustomizedBarGraphProps) => (
  <CustomizedBarGraph2 {...graph} data={[data.map((point) => ({ ...point, y: Number(point.y) }))]} />
)
