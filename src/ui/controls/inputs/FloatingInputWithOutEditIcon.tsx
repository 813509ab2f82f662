/*
 * A press or keyboard focus on the card sets `isEditing`, which mounts the text field if it isn't
 * there yet and makes it editable. The effect then moves focus into the field, and leaving it
 * clears `isEditing` again. The value belongs to the caller; only the editing state lives here.
 */
import { useEffect, useRef, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { Box, Pressable } from '../../kit/Box'
import { type FieldHandle } from '../../kit/Field'
import { Text } from '../../kit/Text'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'
import { variants } from '../../theme/variants'
import { TextInput, type TextInputProps } from './TextInput'

interface FloatingInputWithOutEditIconProps extends TextInputProps {
  label: string
  /** Starts ready for typing. */
  isDefaultFocused?: boolean
  error?: string
  onclickFocused?: () => void
  contentStyle?: StyleProp<ViewStyle>
}

/** The field of the sign-in and account screens: a card that shows its label until it is pressed or holds a value. */
export function FloatingInputWithOutEditIcon({
  label,
  value = '',
  isDefaultFocused = false,
  error,
  onclickFocused,
  contentStyle,
  onFocus,
  onBlur,
  ...input
}: FloatingInputWithOutEditIconProps) {
  // `isDefaultFocused` counts on the first render only; changing it later neither opens nor closes
  // the field.
  const [isEditing, setIsEditing] = useState(isDefaultFocused)
  const field = useRef<FieldHandle>(null)
  // Focus has to wait for the render: an empty card at rest has no field, so `field.current` is
  // still null when the press is handled.
  useEffect(() => {
    if (isEditing) field.current?.focus()
  }, [isEditing])
  return (
    <Box style={contentStyle}>
      <Pressable
        accessibilityRole="none"
        onPress={() => {
          // Runs on a press of the card, whereas the card's `onFocus` opens the field without this
          // call.
          onclickFocused?.()
          setIsEditing(true)
        }}
        // The Tab key reaches the field through its card, and leaves it again.
        tabIndex={isEditing ? -1 : 0}
        onFocus={() => setIsEditing(true)}
        style={card}
      >
        <Text variant="mediumText12Grey1">{label}</Text>
        {(isEditing || value !== '') && (
          <TextInput
            ref={field}
            editable={isEditing}
            value={value}
            accessibilityLabel={label}
            inputStyle={[variants.input.semiBoldText11Black, { pointerEvents: isEditing ? 'auto' : 'none' }]}
            {...input}
            onFocus={(event) => {
              setIsEditing(true)
              onFocus?.(event)
            }}
            onBlur={(event) => {
              // With an empty `value` this removes the field and leaves the label alone; with a
              // value the field stays, no longer editable.
              setIsEditing(false)
              onBlur?.(event)
            }}
          />
        )}
      </Pressable>
      {!!error && (
        <Text variant="regularText10Red" ml={10} mt={5}>
          {error}
        </Text>
      )}
    </Box>
  )
}

const card: ViewStyle = {
  height: 60,
  justifyContent: 'center',
  gap: 11,
  paddingHorizontal: 16,
  ...frame,
  backgroundColor: newDesignColors.grey2,
}
