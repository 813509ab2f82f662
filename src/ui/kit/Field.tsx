import { useState, type ReactNode, type Ref } from 'react'
import {
  Platform,
  TextInput as NativeTextInput,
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

/** Among the keys for numbers, phones of many countries have a comma in place of the point. */
const withPoint = (text: string) => text.replace(/,/g, '.')

/** Where people type. It doesn't follow the system's font scaling, as no text does. */
export function Field({ variant, inputStyle, style, slot, ...input }: FieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  const takesNumber = input.keyboardType === 'decimal-pad' || input.keyboardType === 'numeric'
  return (
    <HStack style={[box, isFocused && focused, style]}>
      <NativeTextInput
        allowFontScaling={false}
        placeholderTextColor={tokens.textLight500}
        {...input}
        onChangeText={(typed) => input.onChangeText?.(takesNumber ? withPoint(typed) : typed)}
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
