/*
 * Draws one radio button as a row: the ring, the label with its second line, then whatever
 * children the caller adds. Whether it is marked comes from `isActive` alone, so a press changes
 * nothing until the caller reacts to `handlePress` and renders again.
 */
import type { ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

import { Box, Pressable } from '../../kit/Box'
import { newDesignColors } from '../../theme/palettes'
import type { TextVariant } from '../../theme/variants'
import { HtmlEntitiesText } from '../texts/HtmlEntitiesText'

interface RadioProps {
  label?: string
  /**
   * Shown only together with `label`, because it sits in the same box.
   */
  subLabel?: string
  isActive: boolean
  handlePress: () => void
  children?: ReactNode
  labelVariant?: TextVariant
  subLabelVariant?: TextVariant
  labelStyle?: StyleProp<TextStyle>
  subLabelStyle?: StyleProp<TextStyle>
  pressableStyle?: StyleProp<ViewStyle>
  /**
   * Applied last, so it overrides the ring's size and colour in both states.
   */
  radioButtonStyle?: StyleProp<ViewStyle>
  labelContainerStyle?: StyleProp<ViewStyle>
}

export const Radio = ({
  label,
  subLabel,
  isActive,
  handlePress,
  children,
  labelVariant = 'textSemiBoldMedium',
  subLabelVariant = 'textSemiBoldMedium',
  labelStyle,
  subLabelStyle,
  pressableStyle,
  radioButtonStyle,
  labelContainerStyle,
}: RadioProps) => (
  <Pressable accessibilityRole="radio" aria-checked={isActive} onPress={handlePress} style={[row, pressableStyle]}>
    <Box style={[ring, isActive && activeRing, radioButtonStyle]}>
      {isActive && <Box w={10} h={10} rounded={5} bg={newDesignColors.orange} />}
    </Box>
    {!!label && (
      <Box style={[{ flexShrink: 1 }, labelContainerStyle]}>
        <HtmlEntitiesText text={label} variant={labelVariant} style={labelStyle} />
        {!!subLabel && <HtmlEntitiesText text={subLabel} variant={subLabelVariant} style={subLabelStyle} />}
      </Box>
    )}
    {children}
  </Pressable>
)

/**
 * `pressableStyle` comes after this and may lower the 44, as the radio group does with 38.
 */
const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 }
/**
 * The border counts as part of the 19, so a width of 2 leaves 15 inside. A radius of 10 is more
 * than half of 19, which makes it round.
 */
const ring: ViewStyle = {
  width: 19,
  height: 19,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 2,
  borderRadius: 10,
  borderColor: newDesignColors.borderColor,
}
/**
 * The thinner border leaves 19 - 2 × 1.5 = 16 inside, so the dot of 10 has 3 free on each side.
 */
const activeRing: ViewStyle = { borderWidth: 1.5, borderColor: newDesignColors.orange }
