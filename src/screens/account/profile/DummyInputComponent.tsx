/*
 * Draws a pressable card with a label, an optional value and an edit icon. An undefined or empty
 * value leaves the label alone in the card, in the style the value would have had; it holds no
 * state and leaves the action to onPress.
 */
import type { ViewStyle } from 'react-native'

import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

interface DummyInputComponentProps {
  label: string
  value?: string
  onPress: () => void
}

/** Looks like a field of the form, and opens the screen that changes its value. */
export const DummyInputComponent = ({ label, value, onPress }: DummyInputComponentProps) => (
  <Pressable onPress={onPress} style={card}>
    <Box style={{ flex: 1 }}>
      <Text variant={value ? 'mediumText' : 'mediumText12Black'}>{label}</Text>
      {!!value && (
        <HStack h={28} style={{ alignItems: 'center' }}>
          <Text variant="mediumText12Black" isTruncated>
            {value}
          </Text>
        </HStack>
      )}
    </Box>
    <Icon name="edit" size={23} />
  </Pressable>
)

/**
 * The shared frame is spread first, so the entries below win over any of the same name in it.
 */
const card: ViewStyle = {
  ...frame,
  flexDirection: 'row',
  alignItems: 'center',
  gap: 10,
  height: 53,
  paddingHorizontal: 15,
}
