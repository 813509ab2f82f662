import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'
import type { TextVariant } from '#/ui/theme/variants'

interface KeyProps {
  label: string
  subLabel?: string
  variant?: TextVariant
  disabled: boolean
  onPress: () => void
}

/** A key of the scorer's keypad. It fills its cell. */
export const Key = ({ label, subLabel, variant = 'mediumText12Primary', disabled, onPress }: KeyProps) => (
  <Pressable
    disabled={disabled}
    accessibilityState={{ disabled }}
    onPress={onPress}
    rounded={10}
    bg={newDesignColors.white}
    style={{
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: newDesignColors.borderColor,
      opacity: disabled ? 0.5 : 1,
    }}
  >
    <Text variant={variant} isTruncated>
      {label}
    </Text>
    {!!subLabel && <Text variant="mediumText11DotColor">{subLabel}</Text>}
  </Pressable>
)
