import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'

import { Box } from '../kit/Box'
import { Drawing, type DrawnPath } from '../kit/Drawing'
import { Text } from '../kit/Text'

interface Tick {
  /** In points, from the left or from the top of the chart. */
  place: number
  text: string
}

export interface PlotLabel {
  x: number
  y: number
  text: string
  color?: string
}

/** Where in a chart its lines or bars stand. */
interface PlotArea {
  left: number
  right: number
  top: number
  bottom: number
}

const height = 270

interface AreaOptions {
  /** Room for long words beside the chart, or for turned ones below it. */
  left?: number
  below?: number
}

/** A chart is as wide as a card of the page, and its area leaves room for what is written at its axes. */
export function usePlotArea({ left = 48, below = 42 }: AreaOptions = {}): PlotArea {
  const { width } = useWindowDimensions()
  return { left, right: width - 28, top: 22, bottom: height - below }
}

interface PlotProps {
  area: PlotArea
  xTicks: Tick[]
  yTicks: Tick[]
  /** In degrees. */
  xTickAngle?: number
  paths: DrawnPath[]
  labels?: PlotLabel[]
}

/** The axes of a chart with what is drawn between them. */
export function Plot({ area, xTicks, yTicks, xTickAngle = 0, paths, labels = [] }: PlotProps) {
  const width = area.right + 18
  const [first, second] = xTicks
  const tickRoom = Math.max(60, second ? Math.abs(second.place - first!.place) : 120)
  const grid = yTicks.map(({ place }) => `M${area.left} ${place}H${area.right}`).join('')
  return (
    <Box w={width} h={height}>
      <Drawing
        board={[width, height]}
        width={width}
        height={height}
        paths={[
          { d: grid, stroke: '#E6EAED', strokeWidth: 1 },
          { d: `M${area.left} ${area.top}V${area.bottom}H${area.right}`, stroke: '#90A4AE', strokeWidth: 1.5 },
          ...paths,
        ]}
      />
      {yTicks.map(({ place, text }, index) => (
        <Text
          key={index}
          variant="mediumText10DotColor"
          style={[styles.yTick, { top: place - 7, width: area.left - 6 }]}
        >
          {text}
        </Text>
      ))}
      {xTicks.map(({ place, text }, index) => (
        <Text
          key={index}
          variant="mediumText10DotColor"
          numberOfLines={1}
          style={[
            { position: 'absolute' },
            xTickAngle
              ? [styles.turned, { left: place, top: area.bottom + 5, transform: [{ rotate: `${xTickAngle}deg` }] }]
              : [styles.xTick, { left: place - tickRoom / 2, top: area.bottom + 6, width: tickRoom }],
          ]}
        >
          {text}
        </Text>
      ))}
      {labels.map(({ x, y, text, color }, index) => (
        <Text key={index} variant="mediumText10Black" color={color} style={[styles.label, { left: x - 9, top: y }]}>
          {text}
        </Text>
      ))}
    </Box>
  )
}

interface ChartFrameProps {
  xAxisLabel?: string
  yAxisLabel?: string
  renderLegend?: ReactNode
  children: ReactNode
}

/** A chart below its legend, with the names of its axes. */
export const ChartFrame = ({ xAxisLabel, yAxisLabel, renderLegend, children }: ChartFrameProps) => (
  <Box style={{ alignItems: 'center' }}>
    {renderLegend}
    <Box>
      {children}
      <AxisLabels xAxisLabel={xAxisLabel} yAxisLabel={yAxisLabel} />
    </Box>
  </Box>
)

export const AxisLabels = ({ xAxisLabel, yAxisLabel }: Pick<ChartFrameProps, 'xAxisLabel' | 'yAxisLabel'>) => (
  <>
    {!!xAxisLabel && (
      <Text variant="mediumText10Black" style={styles.xAxis}>
        {xAxisLabel}
      </Text>
    )}
    {!!yAxisLabel && (
      <Text variant="mediumText10Black" style={styles.yAxis}>
        {yAxisLabel}
      </Text>
    )}
  </>
)

const styles = StyleSheet.create({
  yTick: { position: 'absolute', left: 0, textAlign: 'right', lineHeight: 14 },
  xTick: { textAlign: 'center' },
  turned: { width: 90, fontSize: 7, lineHeight: 8, transformOrigin: 'left center' },
  label: {
    position: 'absolute',
    width: 18,
    borderRadius: 3,
    textAlign: 'center',
    // It may stand before a neighbour's bar.
    backgroundColor: 'rgba(255, 255, 255, 0.75)',
  },
  xAxis: { position: 'absolute', left: 0, right: 0, bottom: 8, textAlign: 'center' },
  yAxis: {
    position: 'absolute',
    top: '45%',
    left: -65,
    width: 150,
    textAlign: 'center',
    transform: [{ rotate: '-90deg' }],
  },
})
