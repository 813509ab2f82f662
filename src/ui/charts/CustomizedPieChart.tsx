/*
 * Turns points into the slices of a ring. slicesOf gives each point its angles by its share of the
 * sum, arc makes paths of them, and Drawing paints these. The size follows the given width or,
 * without one, the window.
 */
import { arc, pie } from 'd3-shape'
import { useWindowDimensions } from 'react-native'

import { Box } from '../kit/Box'
import { Drawing } from '../kit/Drawing'
import { safeNumber, type ChartPoint } from './points'

interface CustomizedPieChartProps {
  data: ChartPoint[]
  /** Of the room that it shares with its legend. */
  width?: number
  /** The colours of the slices, in their order. */
  colorScale: readonly string[]
  innerRadius?: number
}

/**
 * Without sort(null) d3 would order the slices by size, and slice.index would no longer lead to
 * the colour of its point.
 */
const slicesOf = pie<ChartPoint>()
  .value(({ y }) => safeNumber(y))
  .sort(null)

/** A ring with a slice for each point. */
export function CustomizedPieChart({ data, width, colorScale, innerRadius = 50 }: CustomizedPieChartProps) {
  const window = useWindowDimensions()
  const side = (width ?? window.width) / 1.8
  // A window 360 wide gives a side of 200 and a radius of 92.
  const outerRadius = Math.min(100, side / 2 - 8)
  const shape = arc<ReturnType<typeof slicesOf>[number]>().innerRadius(innerRadius).outerRadius(outerRadius)
  const paths = slicesOf(data).map((slice) => ({
    d: shape(slice) ?? '',
    fill: colorScale[slice.index % colorScale.length],
  }))
  return (
    <Box w={side} h={250} style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Drawing
        board={[2 * outerRadius, 2 * outerRadius]}
        origin={[-outerRadius, -outerRadius]}
        width={2 * outerRadius}
        height={2 * outerRadius}
        paths={paths}
      />
    </Box>
  )
}
