/*
 * Takes text of several lines for one form value. Typing goes to `store` and leaving the input
 * calls `touch`, while the message for the same identifier is drawn below the box.
 */
import { useTranslation } from '#/i18n'

import { TextInput } from '../../controls/inputs/TextInput'
import { Box } from '../../kit/Box'
import { variants } from '../../theme/variants'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { FieldBox } from '../parts/FieldCard'
import { FieldHeader } from '../parts/FieldHeader'
import { FormLabel } from '../parts/FormLabel'
import { useFormValue } from '../useFormValue'

export function TextAreaField({
  identifier,
  title,
  description,
  label,
  required,
  readonly,
  placeholder,
}: FormFieldProps<'textarea'>) {
  const { t } = useTranslation()
  // The empty default gives the input a text to show from the first draw.
  const { value = '', store, touch } = useFormValue<string>(identifier)
  // The input is named by its label, or by the title if there is none. A placeholder that is an
  // empty string stays empty, as `??` replaces only a missing one.
  return (
    <Box>
      <FieldBox style={{ gap: 5 }}>
        {!!title && <FieldHeader title={title} description={description} required={required} />}
        <FormLabel title={label} required={required} />
        <TextInput
          multiline
          editable={!readonly}
          accessibilityLabel={label ?? title}
          value={value}
          placeHolder={placeholder ?? t('WRITE_HERE')}
          onChange={store}
          onBlur={touch}
          inputStyle={[variants.text.semiBoldText12Black, { minHeight: 72, textAlignVertical: 'top' }]}
        />
      </FieldBox>
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
