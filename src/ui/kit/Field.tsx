import { useState, type ReactNode, type Ref } from 'react'
import {
  Platform,
  TextInput as NativeTextInput,
  type KeyboardTypeOptions,
  type StyleProp,
  type TextInputProps as NativeTextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native'

import { fontSizes, tokens } from '../theme/tokens'
import { plainText, variants, type InputVariant } from '../theme/variants'
import { HStack } from './Box'

export type FieldHandle = NativeTextInput

export interface FieldProps extends Omit<NativeTextInputProps, 'style'> {
  variant?: InputVariant
  /** Style of the text. */
  inputStyle?: StyleProp<TextStyle>
  /** Style of the box around the text. */
  style?: StyleProp<ViewStyle>
  /** Stands after the text, in the same box. */
  slot?: ReactNode
  ref?: Ref<FieldHandle>
}

const withPoint = (text: string) => text.replace(/,/g, '.')
const withoutBlanks = (text: string) => (text.includes('@') ? text.replace(/\s/g, '') : text)

/**
 * What phones' keyboards get wrong. Among the keys for numbers, those of many countries have a comma in place of the point;
 * behind an e-mail address that they complete they put a blank.
 */
const corrections: Partial<Record<KeyboardTypeOptions, (text: string) => string>> = {
  'decimal-pad': withPoint,
  numeric: withPoint,
  'email-address': withoutBlanks,
}

/** Where people type. It doesn't follow the system's font scaling, as no text does. */
export function Field({ variant, inputStyle, style, slot, ...input }: FieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  const correct = corrections[input.keyboardType ?? 'default']
  return (
    <HStack style={[box, isFocused && focused, style]}>
      <NativeTextInput
        allowFontScaling={false}
        placeholderTextColor={tokens.textLight500}
        {...input}
        onChangeText={(typed) => input.onChangeText?.(correct ? correct(typed) : typed)}
        onFocus={(event) => {
          setIsFocused(true)
          input.onFocus?.(event)
        }}
        onBlur={(event) => {
          setIsFocused(false)
          input.onBlur?.(event)
        }}
        style={[text, variant && variants.input[variant], inputStyle]}
      />
      {slot}
    </HStack>
  )
}

const box: ViewStyle = {
  height: 40,
  alignItems: 'center',
  overflow: 'hidden',
  borderWidth: 1,
  borderColor: tokens.backgroundLight300,
  borderRadius: 4,
  paddingHorizontal: 12,
}
const focused: ViewStyle = { borderColor: tokens.primary700 }
const text: TextStyle = {
  ...plainText,
  flex: 1,
  minWidth: 0,
  padding: 0,
  fontSize: fontSizes.md,
  // The box shows the focus; browsers would draw a frame of their own around the text.
  ...Platform.select({ web: { outlineStyle: 'none' as 'solid' } }),
}
