/*
 * Lets a person tick several options in a modal and stores them together on OK. Opening copies the
 * form's value into `ticked`, and the check boxes change that draft alone. Cancelling or closing
 * drops it. Removing an option from the chosen ones outside the modal goes straight to the form.
 */
import { useState } from 'react'

import { decodeEntities } from '#/core/decodeEntities'
import { toggled } from '#/core/toggled'

import { ModalComponent } from '../../controls/dialogs/ModalComponent'
import type { SelectOption } from '../../controls/dialogs/SelectModalComponent'
import { CheckBox } from '../../controls/inputs/CheckBox'
import { Box } from '../../kit/Box'
import type { FormFieldProps } from '../fieldTypes'
import { ChosenOptions } from '../parts/ChosenOptions'
import { TitledField } from '../parts/TitledField'
import { useFormValue } from '../useFormValue'

type Ids = SelectOption['id'][]

export function MultiSelectModal({
  identifier,
  title,
  description,
  label,
  required,
  readonly,
  options = [],
}: FormFieldProps<'multiSelectModal'>) {
  // The draft starts as this very array, so neither may be changed in place: each change has to
  // make a new list.
  const { value = [], store } = useFormValue<Ids>(identifier)
  /** What is ticked in the open modal. */
  const [ticked, setTicked] = useState<Ids>()
  // Undefined means closed. An empty list still counts as open, so a person can untick the last
  // option and press OK.
  const close = () => setTicked(undefined)
  return (
    <TitledField {...{ identifier, title, description, required }}>
      <ChosenOptions
        label={label}
        chosen={options.filter(({ id }) => value.includes(id))}
        readonly={readonly}
        onPress={() => setTicked(value)}
        onRemove={(id) => store(toggled(value, id))}
      />
      {ticked && (
        <ModalComponent
          showModal
          headerTitle={label ?? 'Select'}
          onClose={close}
          onClickCancel={close}
          onClickOk={() => {
            // Stores before the draft is cleared by `close`.
            store(ticked)
            close()
          }}
        >
          <Box px={20} py={5}>
            {options.map((option) => (
              <CheckBox
                key={option.id}
                label={decodeEntities(option.value)}
                checked={ticked.includes(option.id)}
                onPress={() => setTicked(toggled(ticked, option.id))}
              />
            ))}
          </Box>
        </ModalComponent>
      )}
    </TitledField>
  )
}
