import type { TextVariant } from '../theme/variants'
import { Box, type BoxProps } from './Box'
import { Text } from './Text'

interface BadgeProps extends BoxProps {
  text: string
  variant?: TextVariant
}

/** A word or two in capitals on a small coloured ground. */
export const Badge = ({ text, variant = 'boldText10White', style, ...box }: BadgeProps) => (
  <Box px={6} py={2} rounded={4} {...box} style={[{ alignSelf: 'flex-start' }, style]}>
    <Text variant={variant} style={{ textTransform: 'uppercase' }}>
      {text}
    </Text>
  </Box>
)
