import { Box, HStack } from '../kit/Box'
import { HtmlEntitiesText } from '../controls/HtmlEntitiesText'

interface LegendLineProps {
  color: string
  text: string
  /** Of the dot. */
  size?: number
}

/** A dot in the colour of a line or slice, with what it stands for. */
export const LegendLine = ({ color, text, size = 12 }: LegendLineProps) => (
  <HStack style={{ alignItems: 'center', gap: 6, flexShrink: 1 }}>
    <Box w={size} h={size} rounded={size / 2} bg={color} />
    <HtmlEntitiesText text={text} variant="mediumText10DotColor" style={{ flexShrink: 1 }} />
  </HStack>
)
