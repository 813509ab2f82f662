/*
 * Puts a label, and a second line if there is one, beside a switch. Both the text and the switch
 * report to `onToggle`, and neither keeps the state: the switch moves for good only when the
 * caller passes the new `value`.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

import { HStack, Pressable } from '../../kit/Box'
import { Switch } from '../../kit/Switch'
import { Text } from '../../kit/Text'
import { colors } from '../../theme/palettes'
import type { TextVariant } from '../../theme/variants'

interface ToggleSwitchProps {
  /**
   * Also names the switch. The pressable text is not an accessibility element of its own, so the
   * setting isn't offered as two controls.
   */
  label: string
  subLabel?: string
  value: boolean
  /**
   * Gets the wanted state, not the present one: a press on the text while `value` is true calls it
   * with false.
   */
  onToggle: (value: boolean) => void
  disabled?: boolean
  labelVariant?: TextVariant
  subLabelVariant?: TextVariant
  labelStyle?: StyleProp<TextStyle>
  subLabelStyle?: StyleProp<TextStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** A setting with its switch. A press on the text switches it as well. */
export const ToggleSwitchComponent = ({
  label,
  subLabel,
  value,
  onToggle,
  disabled = false,
  labelVariant = 'mediumTextDotColor',
  subLabelVariant = 'regularText10DotColor',
  labelStyle,
  subLabelStyle,
  containerStyle,
}: ToggleSwitchProps) => (
  <HStack style={[row, containerStyle]}>
    <Pressable accessible={false} disabled={disabled} onPress={() => onToggle(!value)} style={text}>
      <Text variant={labelVariant} style={labelStyle}>
        {label}
      </Text>
      {!!subLabel && (
        <Text variant={subLabelVariant} style={subLabelStyle}>
          {subLabel}
        </Text>
      )}
    </Pressable>
    <Switch
      label={label}
      value={value}
      onValueChange={onToggle}
      disabled={disabled}
      onColor={colors.switchEnabledColor}
      offColor={colors.switchDisabledColor}
    />
  </HStack>
)

const row: ViewStyle = { alignItems: 'center', gap: 10 }
/**
 * Takes all the width the switch leaves, so the empty room beside a short label can be pressed
 * too.
 */
const text: ViewStyle = { flex: 1, minHeight: 44, justifyContent: 'center', gap: 4 }
