import type { StyleProp, ViewStyle } from 'react-native'

import { HtmlEntitiesText } from '../controls/texts/HtmlEntitiesText'
import { Box, HStack } from '../kit/Box'
import { CustomizedPieChart } from './CustomizedPieChart'

interface LegendLineProps {
  color: string
  text: string
  /** Of the dot. */
  size?: number
  style?: StyleProp<ViewStyle>
}

/** A dot in the colour of a line or slice, with what it stands for. */
export const LegendLine = ({ color, text, size = 12, style }: LegendLineProps) => (
  <HStack style={[{ alignItems: 'center', gap: 6, flexShrink: 1 }, style]}>
    <Box w={size} h={size} rounded={size / 2} bg={color} />
    <HtmlEntitiesText text={text} variant="mediumText10DotColor" style={{ flexShrink: 1 }} />
  </HStack>
)

export interface Slice {
  value: number
  color: string
  /** Stands beside the ring; without it the slice isn't named. */
  text?: string
}

/** A ring with what its slices stand for beside it. */
export const LegendedRing = ({ slices }: { slices: Slice[] }) => (
  <HStack style={{ alignItems: 'center' }}>
    <CustomizedPieChart
      data={slices.map(({ value }) => ({ x: '', y: value }))}
      colorScale={slices.map(({ color }) => color)}
    />
    <Box style={{ flex: 1, gap: 8 }}>
      {slices.map(({ text, color }, index) => !!text && <LegendLine key={index} size={15} color={color} text={text} />)}
    </Box>
  </HStack>
)
