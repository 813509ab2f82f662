import { useState } from 'react'

import { InfoCardDropdown } from '../../controls/InfoCardDropdown'
import { SelectModalComponent, type SelectOption } from '../../controls/SelectModalComponent'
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
  const { value, store } = useFormValue<SelectOption['id']>(identifier)
  const [isOpen, setIsOpen] = useState(false)
  const chosen = options.find(({ id }) => id === value)
  const close = () => setIsOpen(false)
  return (
    <Box>
      <InfoCardDropdown
        title={label}
        value={chosen?.value}
        required={required}
        hideDropdownIcon={readonly}
        style={readonly && { opacity: 0.8 }}
        onPress={() => setIsOpen(!readonly)}
      />
      {isOpen && (
        <SelectModalComponent
          showModal
          headerTitle={label}
          data={options}
          value={chosen}
          onClose={close}
          onClickOk={({ id }) => {
            store(id)
            onChange?.(id)
          }}
        />
      )}
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
