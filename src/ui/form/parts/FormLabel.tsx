/*
 * Draws a field's title and, where a value is required, a red asterisk within the same text, so
 * that both wrap together.
 */
import type { StyleProp, TextStyle } from 'react-native'

import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'

/** Stays on the line of the last word. */
export const RequiredMark = () => <Text color={newDesignColors.red}>{'\u00a0*'}</Text>

interface FormLabelProps {
  title?: string
  required?: boolean
  style?: StyleProp<TextStyle>
}

export const FormLabel = ({ title, required, style }: FormLabelProps) => (
  <Text variant="semiBoldText12Black" style={style}>
    {title}
    {required && <RequiredMark />}
  </Text>
)
