/*
 * Draws its pill directly on Pressable and not through CustomButton, so it has no disabled or
 * loading state.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { Pressable } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'

interface PrimaryButtonProps {
  title: string
  onPress: () => void
  pressableStyle?: StyleProp<ViewStyle>
}

/** An outlined pill. */
export const PrimaryButton = ({ title, onPress, pressableStyle }: PrimaryButtonProps) => (
  <Pressable onPress={onPress} style={[pill, pressableStyle]}>
    <Text variant="mediumText12Orange">{title}</Text>
  </Pressable>
)

/**
 * Sets no width or horizontal padding; pressableStyle can add them, and wins because it comes
 * later.
 */
const pill: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: 12,
  borderWidth: 1,
  borderRadius: 150,
  borderColor: newDesignColors.orange,
}
