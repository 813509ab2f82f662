/*
 * Adds an eye button to the floating input that switches between masked and plain text. The value
 * and its error belong to the caller and pass straight through; only the visibility is kept here.
 */
import { useState } from 'react'

import { FloatingInputWithOutEditIcon } from '#/ui/controls/inputs/FloatingInputWithOutEditIcon'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { newDesignColors } from '#/ui/theme/palettes'

interface PasswordFieldProps {
  label: string
  value: string
  onChange: (text: string) => void
  onSubmitEditing?: () => void
  error?: string
}

/** Masks the password until the eye is pressed. */
export function PasswordField(field: PasswordFieldProps) {
  // Starts masked on each mount. It drives the input's type, the button's label and the icon
  // together; label and icon tell what a press will do, not the present state.
  const [isShown, setIsShown] = useState(false)
  return (
    <HStack>
      <FloatingInputWithOutEditIcon
        {...field}
        type={isShown ? 'text' : 'password'}
        autoCapitalize="none"
        contentStyle={{ flex: 1 }}
      />
      <Pressable
        accessibilityLabel={isShown ? 'Hide password' : 'Show password'}
        onPress={() => setIsShown(!isShown)}
        style={{ position: 'absolute', right: 8, top: 8, padding: 12 }}
      >
        <Icon name={isShown ? 'hide' : 'show'} size={22} color={newDesignColors.primaryColor} />
      </Pressable>
    </HStack>
  )
}
