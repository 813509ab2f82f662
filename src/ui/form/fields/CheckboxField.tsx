/*
 * Draws a yes-or-no field from its form value and writes the new state back when pressed. The
 * value comes down from `useFormValue` and the press goes up through `store`, so the box keeps no
 * state of its own.
 */
import { CheckBox } from '../../controls/inputs/CheckBox'
import { Box } from '../../kit/Box'
import { frame } from '../../theme/frame'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { FieldHeader } from '../parts/FieldHeader'
import { useFormValue } from '../useFormValue'

/** A press on the title ticks the box as well. */
export function CheckboxField({ identifier, title, description, required, readonly }: FormFieldProps<'checkbox'>) {
  // No value yet counts as unticked, by way of `!!value`. A read-only field still takes the press
  // but stores nothing.
  const { value, store } = useFormValue<boolean>(identifier)
  return (
    <Box>
      <CheckBox
        accessibilityLabel={title}
        checked={!!value}
        onPress={(checked) => !readonly && store(checked)}
        style={[frame, { flexDirection: 'row-reverse', paddingHorizontal: 15, paddingVertical: 12 }]}
      >
        <FieldHeader title={title} description={description} required={required} />
      </CheckBox>
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
