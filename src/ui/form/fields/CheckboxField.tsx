import { CheckBox } from '../../controls/inputs/CheckBox'
import { Box, HStack } from '../../kit/Box'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { FieldBox } from '../parts/FieldCard'
import { FieldHeader } from '../parts/FieldHeader'
import { useFormValue } from '../useFormValue'

export function CheckboxField({ identifier, title, description, required, readonly }: FormFieldProps<'checkbox'>) {
  const { value, store } = useFormValue<boolean>(identifier)
  return (
    <FieldBox>
      <HStack style={{ alignItems: 'center', justifyContent: 'space-between', gap: 10 }}>
        <Box style={{ flexShrink: 1 }}>
          <FieldHeader title={title} description={description} required={required} />
        </Box>
        <CheckBox checked={!!value} onPress={(checked) => !readonly && store(checked)} style={{ gap: 0 }} />
      </HStack>
      <ErrorMessage identifier={identifier} />
    </FieldBox>
  )
}
