/*
 * Lets a person pick one option from a card and keeps its id in the form. The card works with
 * whole options, so the id is looked up on the way in and taken out again on the way back.
 */
import type { SelectOption } from '../../controls/dialogs/SelectModalComponent'
import { SelectCard } from '../../controls/inputs/SelectCard'
import { Box } from '../../kit/Box'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { useFormValue } from '../useFormValue'

export function SelectModal({
  identifier,
  label = '',
  required,
  readonly,
  options = [],
  onChange,
}: FormFieldProps<'selectModal'>) {
  // An id that no option has gives the card no value.
  const { value, store } = useFormValue<SelectOption['id']>(identifier)
  return (
    <Box>
      <SelectCard
        title={label}
        options={options}
        value={options.find(({ id }) => id === value)}
        isRequired={required}
        isReadonly={readonly}
        onChange={({ id }) => {
          store(id)
          onChange?.(id)
        }}
      />
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
