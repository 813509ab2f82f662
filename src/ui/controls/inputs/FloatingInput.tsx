/*
 * Switches a card between showing a value and editing it. A press, the edit icon or keyboard focus
 * opens the field, which takes the focus at once, and losing the focus turns it back into text.
 * The value itself belongs to the caller; only the editing state is kept here, and props not used
 * by the card go on to the field.
 */
import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { Box, HStack, Pressable } from '../../kit/Box'
import { IconButton } from '../../kit/Icon'
import { Text } from '../../kit/Text'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'
import { variants } from '../../theme/variants'
import { TextInput, type TextInputProps } from './TextInput'

interface FloatingInputProps extends TextInputProps {
  label: string
  /** Starts ready for typing. */
  isDefalutFocused?: boolean
  required?: boolean
  showEditIcon?: boolean
  /**
   * Wins over `isDefalutFocused` and keeps the field shut, but presses still reach `onClick`, so
   * such a card can open something else.
   */
  readonly?: boolean
  onClick?: () => void
  contentStyle?: StyleProp<ViewStyle>
}

/** A card that shows a label and its value, and turns into a field when it is pressed. */
export function FloatingInput({
  label,
  value = '',
  isDefalutFocused = false,
  required = false,
  showEditIcon = true,
  readonly = false,
  onClick,
  contentStyle,
  onBlur,
  ...input
}: FloatingInputProps) {
  // The props count only for the first render; changing them later doesn't open or shut the field.
  const [isEditing, setIsEditing] = useState(isDefalutFocused && !readonly)
  // An explicit `secureTextEntry` decides, even when it is false; only without one does the type
  // count. A secret such as "abcd" is shown as four dots.
  const isSecret = input.secureTextEntry ?? input.type === 'password'
  const edit = () => setIsEditing(!readonly)
  return (
    <Pressable
      accessibilityRole="none"
      onPress={() => {
        // Skipped while the field is open, so a press on the card during typing doesn't call it
        // again.
        if (!isEditing) onClick?.()
        edit()
      }}
      // The Tab key reaches the field through its card, and leaves it again.
      tabIndex={isEditing ? -1 : 0}
      onFocus={edit}
      style={[card, readonly && { backgroundColor: newDesignColors.backgroundColor }, contentStyle]}
    >
      <Box style={{ flex: 1 }}>
        <HStack style={{ gap: 3 }}>
          <Text variant={isEditing || value ? 'mediumText' : 'mediumText12Black'} style={{ flexShrink: 1 }}>
            {label}
          </Text>
          {required && <Text variant="mediumText9Red">*</Text>}
        </HStack>
        {isEditing ? (
          <TextInput
            autoFocus
            value={value}
            accessibilityLabel={label}
            inputStyle={variants.input.mediumText12Black}
            style={{ height: 28 }}
            {...input}
            onBlur={(event) => {
              // The card shuts first and then passes the event on. `onBlur` is taken out of the
              // other props because it would otherwise replace this handler.
              setIsEditing(false)
              onBlur?.(event)
            }}
          />
        ) : (
          !!value && (
            <HStack h={28} style={{ alignItems: 'center' }}>
              <Text variant="mediumText12Black" isTruncated>
                {isSecret ? '•'.repeat(value.length) : value}
              </Text>
            </HStack>
          )
        )}
      </Box>
      {showEditIcon && !readonly && !isEditing && <IconButton name="edit" label="Edit" size={23} onPress={edit} />}
    </Pressable>
  )
}

/**
 * The height is fixed, and the field and the shown value are both 28 high, so the card doesn't
 * jump when it switches.
 */
const card: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  height: 53,
  paddingHorizontal: 15,
  ...frame,
}
