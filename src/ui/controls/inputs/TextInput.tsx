import type { IconName } from '../../icons/icons'
import { Field, type FieldProps } from '../../kit/Field'
import { IconButton } from '../../kit/Icon'

export interface TextInputProps extends Omit<FieldProps, 'onChange' | 'onChangeText' | 'placeholder' | 'slot'> {
  onChange?: (text: string) => void
  placeHolder?: string
  type?: 'text' | 'password'
  /** Stands after the text, with what a press on it does. */
  icon?: IconName
  iconLabel?: string
  onPressIcon?: () => void
}

/** The keyboard for an e-mail address. */
export const emailKeys = { keyboardType: 'email-address', autoCapitalize: 'none' } as const

/** A field without a frame, for cards that have their own. */
export const TextInput = ({
  onChange,
  placeHolder,
  type,
  secureTextEntry,
  icon,
  iconLabel = '',
  onPressIcon,
  style,
  ...field
}: TextInputProps) => (
  <Field
    onChangeText={onChange}
    placeholder={placeHolder}
    secureTextEntry={secureTextEntry ?? type === 'password'}
    slot={icon && <IconButton name={icon} label={iconLabel} onPress={onPressIcon} size={20} />}
    // A user name, an address or a password that can be read is no word to put right.
    autoCorrect={field.autoCapitalize !== 'none'}
    {...field}
    style={[{ height: 'auto', borderWidth: 0, paddingHorizontal: 0 }, style]}
  />
)
