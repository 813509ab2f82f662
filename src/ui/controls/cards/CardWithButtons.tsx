import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { decodeEntities } from '#/core/decodeEntities'

import { Pressable, type PressableProps } from '../../kit/Box'

interface CardWithButtonsProps extends Omit<PressableProps, 'children'> {
  /** Names what it opens, for those who can't see it. */
  label?: string
  children: ReactNode
}

/**
 * A card that opens something, and has buttons for more. A thumb presses it anywhere. Screen readers and keyboards find
 * no button inside another one, so that they get one of their own, which lies below all that the card shows.
 */
export const CardWithButtons = ({ label, children, ...card }: CardWithButtonsProps) => (
  <Pressable {...card} accessibilityRole="none" accessible={false} tabIndex={-1}>
    {card.onPress && !card.disabled && (
      <Pressable
        accessibilityLabel={decodeEntities(label)}
        onPress={card.onPress}
        style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
      />
    )}
    {children}
  </Pressable>
)
