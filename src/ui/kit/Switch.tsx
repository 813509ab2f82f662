/*
 * Draws an on/off control that keeps no state: a press reports the opposite of `value`, and the
 * thumb changes ends only when the parent passes the new value back.
 */
import type { ViewStyle } from 'react-native'

import { newDesignColors } from '../theme/palettes'
import { Box, Pressable } from './Box'

interface SwitchProps {
  value: boolean
  onValueChange: (value: boolean) => void
  /** What it switches, for those who can't see the text beside it. */
  label: string
  disabled?: boolean
  onColor?: string
  offColor?: string
}

export const Switch = ({
  value,
  onValueChange,
  label,
  disabled = false,
  onColor = newDesignColors.primaryColor,
  offColor = newDesignColors.grey3,
}: SwitchProps) => (
  <Pressable
    accessibilityRole="switch"
    accessibilityLabel={label}
    aria-checked={value}
    aria-disabled={disabled}
    disabled={disabled}
    hitSlop={10}
    onPress={() => onValueChange(!value)}
    bg={value ? onColor : offColor}
    style={[track, { alignItems: value ? 'flex-end' : 'flex-start', opacity: disabled ? 0.4 : 1 }]}
  >
    <Box w={16} h={16} rounded={8} bg={newDesignColors.white} />
  </Pressable>
)

/**
 * The padding leaves 32 by 16 inside, so the thumb of 16 fits the height exactly and has 16 to
 * travel.
 */
const track: ViewStyle = { width: 36, height: 20, padding: 2, borderRadius: 10 }
