import { useState } from 'react'
import type { ViewStyle } from 'react-native'

import { HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { Choice, Delivery } from './deliveries'

interface ChoiceGridProps {
  choices: Choice[]
  onChoose: (delivery: Delivery) => void
}

const SHOWN_AT_FIRST = 7

/** What is entered most stands first; "More" shows the rest. */
export function ChoiceGrid({ choices, onChoose }: ChoiceGridProps) {
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <HStack style={{ flexWrap: 'wrap', rowGap: 10 }}>
      {(isExpanded ? choices : choices.slice(0, SHOWN_AT_FIRST)).map((choice) => (
        <Pill
          key={choice.label}
          label={choice.label}
          disabled={choice.isDisabled}
          onPress={() => onChoose(choice.delivery)}
        />
      ))}
      {!isExpanded && <Pill label="More" onPress={() => setIsExpanded(true)} />}
    </HStack>
  )
}

interface PillProps {
  label: string
  disabled?: boolean
  onPress: () => void
}

const Pill = ({ label, disabled = false, onPress }: PillProps) => (
  <Pressable
    disabled={disabled}
    aria-disabled={disabled}
    onPress={onPress}
    px={4}
    style={{ width: '25%', opacity: disabled ? 0.4 : 1 }}
  >
    <HStack style={pill}>
      <Text variant="semiBoldText12Primary">{label}</Text>
    </HStack>
  </Pressable>
)

const pill: ViewStyle = {
  height: 48,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 24,
  borderColor: newDesignColors.primaryColor,
}
