/*
 * Takes one line of input for a form value and tells both the caller and the form of each change.
 */
import { FloatingInput } from '../../controls/inputs/FloatingInput'
import type { FormFieldProps } from '../fieldTypes'
import { TitledField } from '../parts/TitledField'
import { useFormValue } from '../useFormValue'

export function TextInputField({
  identifier,
  title,
  description,
  label,
  required,
  readonly,
  placeholder = 'Enter',
  onChange,
  fieldProps,
}: FormFieldProps<'textInput'>) {
  // The value may start as a number but is stored as text once edited: 5 shows as "5", and typing
  // a 6 stores "56".
  const { value = '', store, touch } = useFormValue<string | number>(identifier)
  return (
    <TitledField {...{ identifier, title, description, required }}>
      <FloatingInput
        label={label}
        value={String(value)}
        required={required}
        readonly={readonly}
        placeHolder={placeholder}
        onChange={(text) => {
          // An `onChange` in `fieldProps` would replace this handler, and with it the storing.
          onChange?.(text)
          store(text)
        }}
        onBlur={touch}
        {...fieldProps}
      />
    </TitledField>
  )
}
