/*
 * Draws one key of the keypad: a label, a smaller line below it if there is one, and the look of
 * its kind. The owner decides when it is disabled; it then fades to half and takes no presses.
 */
import type { ViewStyle } from 'react-native'

import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface KeyProps {
  label: string
  subLabel?: string
  /**
   * Follows the table below, so a new entry there is at once a valid kind.
   */
  kind: keyof typeof kinds
  disabled: boolean
  onPress: () => void
}

/**
 * Must stand above `kinds`, which reads these colours while the module loads.
 */
const { white, primaryColor, orange, ligntOrange, selectedPollColor } = newDesignColors

/** Told apart at a glance: runs, a wicket and the rest. */
const kinds = {
  runs: { variant: 'semiBoldText27White', color: primaryColor, borderColor: primaryColor, backgroundColor: white },
  wicket: { variant: 'mediumText12Orange', borderColor: orange, backgroundColor: ligntOrange },
  other: {
    variant: 'semiBoldText11Primary',
    borderColor: selectedPollColor,
    backgroundColor: selectedPollColor,
  },
} as const

/** A key of the scorer's keypad. It fills its cell. */
export function Key({ label, subLabel, kind, disabled, onPress }: KeyProps) {
  // What remains in `text` goes to the label. For `runs` that is its colour; for the other kinds
  // nothing remains, and the variant alone sets the look.
  const { variant, borderColor, backgroundColor, ...text } = kinds[kind]
  return (
    <Pressable
      disabled={disabled}
      aria-disabled={disabled}
      ignoresBounces
      onPress={onPress}
      style={[key, { borderColor, backgroundColor, opacity: disabled ? 0.5 : 1 }]}
    >
      <Text variant={variant} {...text} style={{ userSelect: 'none' }}>
        {label}
      </Text>
      {!!subLabel && <Text variant="mediumText11DotColor">{subLabel}</Text>}
    </Pressable>
  )
}

const key: ViewStyle = {
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 10,
}
