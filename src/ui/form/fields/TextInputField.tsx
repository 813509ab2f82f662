import { FloatingInput } from '../../controls/inputs/FloatingInput'
import { Box } from '../../kit/Box'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { FieldHeader } from '../parts/FieldHeader'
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
  const { value = '', store, touch } = useFormValue<string | number>(identifier)
  return (
    <Box style={{ gap: 5 }}>
      {!!title && <FieldHeader title={title} description={description} required={required} />}
      <FloatingInput
        label={label}
        value={String(value)}
        required={required}
        readonly={readonly}
        placeHolder={placeholder}
        onChange={(text) => {
          onChange?.(text)
          store(text)
        }}
        onBlur={touch}
        {...fieldProps}
      />
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
