/*
 * Draws a pressable row with a box and a label or other content beside it. It holds no state of
 * its own: a press reports the opposite of `checked`, and the mark changes once the caller passes
 * the new value back.
 */
import type { ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

import { Box, Pressable } from '../../kit/Box'
import { Icon } from '../../kit/Icon'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import type { TextVariant } from '../../theme/variants'

interface CheckBoxProps {
  label?: string
  /** Stands in place of the label. */
  children?: ReactNode
  /** Names a box whose label stands beside it. */
  accessibilityLabel?: string
  checked: boolean
  disabled?: boolean
  /**
   * Gets the value wanted next, so a press on a checked box gives false.
   */
  onPress: (checked: boolean) => void
  labelVariant?: TextVariant
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  checkBoxStyle?: StyleProp<ViewStyle>
}

/**
 * The caller's `style` comes after the dimming of a disabled row, so an opacity given there wins.
 * An empty label counts as no content and the row then takes no extra width.
 */
export const CheckBox = ({
  label,
  children,
  accessibilityLabel,
  checked,
  disabled = false,
  onPress,
  labelVariant = 'mediumTextBlack',
  style,
  labelStyle,
  checkBoxStyle,
}: CheckBoxProps) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={accessibilityLabel}
    aria-checked={checked}
    aria-disabled={disabled}
    disabled={disabled}
    ignoresBounces
    onPress={() => onPress(!checked)}
    style={[row, disabled && { opacity: 0.3 }, style]}
  >
    <Box bg={checked ? newDesignColors.primaryColor : newDesignColors.white} style={[box, checkBoxStyle]}>
      {checked && <Icon name="check" size={16} color={newDesignColors.white} />}
    </Box>
    {/* Phones would give an empty one all the room of its row. */}
    <Box style={Boolean(children ?? label) && { flex: 1 }}>
      {children ?? (
        <Text variant={labelVariant} style={labelStyle}>
          {label}
        </Text>
      )}
    </Box>
  </Pressable>
)

/**
 * The whole row takes the press, and its height of at least 44 makes a far larger target than the
 * box of 22.
 */
const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 }
const box: ViewStyle = {
  width: 22,
  height: 22,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 7,
  borderColor: newDesignColors.borderColor,
}
