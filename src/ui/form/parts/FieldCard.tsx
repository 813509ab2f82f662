import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'

import { Box, Pressable, type BoxProps } from '../../kit/Box'
import { Icon } from '../../kit/Icon'
import type { IconName } from '../../icons/icons'
import { newDesignColors } from '../../theme/palettes'
import { frame } from '../../theme/frame'
import { FormLabel } from './FormLabel'

/** The frame of controls that are higher than a line. */
export const FieldBox = ({ style, ...props }: BoxProps) => (
  <Box {...props} style={[frame, { paddingHorizontal: 15, paddingVertical: 12 }, style]} />
)

interface FieldCardProps {
  label?: string
  required: boolean
  readonly: boolean
  icon: IconName
  iconSize?: number
  onPress: () => void
  /** Stands before the label. */
  prefix?: ReactNode
  /** The value, under the label. */
  children?: ReactNode
}

/** A line that shows a value and opens what changes it. */
export const FieldCard = ({
  label,
  required,
  readonly,
  icon,
  iconSize = 23,
  onPress,
  prefix,
  children,
}: FieldCardProps) => (
  <Pressable disabled={readonly} onPress={onPress} style={[frame, card, readonly && locked]}>
    {prefix}
    <Box style={{ flex: 1, gap: 4 }}>
      <FormLabel title={label} required={required} />
      {children}
    </Box>
    {!readonly && <Icon name={icon} size={iconSize} />}
  </Pressable>
)

/** Two of them stand side by side on small phones, each with room for a date and a long word. */
const card: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 4,
  minHeight: 53,
  paddingLeft: 15,
  paddingRight: 10,
  paddingVertical: 6,
}
const locked: ViewStyle = { backgroundColor: newDesignColors.backgroundColor }
