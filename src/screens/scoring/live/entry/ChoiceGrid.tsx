/*
 * Lays out choices as pills that wrap into rows; a press hands over the delivery that its choice
 * carries. `ChoiceGrid` shortens its list at first, and the smaller parts are exported for layouts
 * that need another width or order.
 */
import { useState, type ReactNode } from 'react'
import type { ViewStyle } from 'react-native'

import { HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { Choice, Delivery } from './deliveries'

interface ChoiceGridProps {
  choices: Choice[]
  onChoose: (delivery: Delivery) => void
}

/**
 * Pills are a quarter of the row wide, so seven of them and "More" fill two rows of four.
 */
const SHOWN_AT_FIRST = 7

/** What is entered most stands first; "More" shows the rest. */
export function ChoiceGrid({ choices, onChoose }: ChoiceGridProps) {
  // Goes from short to long and not back. A grid that is mounted anew starts short again.
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <PillRows>
      <ChoicePills choices={isExpanded ? choices : choices.slice(0, SHOWN_AT_FIRST)} onChoose={onChoose} />
      {!isExpanded && <Pill label="More" onPress={() => setIsExpanded(true)} />}
    </PillRows>
  )
}

export const PillRows = ({ children }: { children: ReactNode }) => (
  <HStack style={{ flexWrap: 'wrap', rowGap: 10 }}>{children}</HStack>
)

/**
 * Without a `width` each pill falls back to its default quarter. Labels serve as React keys, so
 * they must differ within one list.
 */
export const ChoicePills = ({ choices, onChoose, ...pill }: ChoiceGridProps & Pick<PillProps, 'width'>) =>
  choices.map(({ label, delivery, isDisabled }) => (
    <Pill key={label} {...pill} label={label} disabled={isDisabled} onPress={() => onChoose(delivery)} />
  ))

interface PillProps {
  label: string
  /** Its part of the row. */
  width?: `${number}%`
  disabled?: boolean
  onPress: () => void
}

export const Pill = ({ label, width = '25%', disabled = false, onPress }: PillProps) => (
  <Pressable
    disabled={disabled}
    aria-disabled={disabled}
    onPress={onPress}
    px={4}
    style={{ width, opacity: disabled ? 0.4 : 1 }}
  >
    <HStack style={outline}>
      <Text variant="semiBoldText12Primary">{label}</Text>
    </HStack>
  </Pressable>
)

const outline: ViewStyle = {
  height: 48,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 24,
  borderColor: newDesignColors.primaryColor,
}
