/*
 * Offers a list that opens under the chosen options, with a search that can also create an option.
 * The form holds nothing but ids. Rows are built anew at each draw from the options, the ids that
 * no option has and the search text, and a press on a row stores the changed list of ids.
 */
import { useState } from 'react'

import { decodeEntities } from '#/core/decodeEntities'
import { toggled } from '#/core/toggled'
import { useTranslation } from '#/i18n'

import type { SelectOption } from '../../controls/dialogs/SelectModalComponent'
import { CheckBox } from '../../controls/inputs/CheckBox'
import { Field } from '../../kit/Field'
import { Text } from '../../kit/Text'
import type { FormFieldProps } from '../fieldTypes'
import { ChosenOptions } from '../parts/ChosenOptions'
import { FieldBox } from '../parts/FieldCard'
import { TitledField } from '../parts/TitledField'
import { useFormValue } from '../useFormValue'

/**
 * Compares as text and without case, so 1 and "1" are alike, as are "Red" and "red".
 */
const alike = (one: unknown, other: unknown) => String(one).toLowerCase() === String(other).toLowerCase()

/** A choice of many among the options and whatever the person types in besides. */
export function MultiSelectDropdown({
  identifier,
  title,
  description,
  label,
  required,
  options = [],
}: FormFieldProps<'multiSelectDropdown'>) {
  const { t } = useTranslation()
  const { value = [], store } = useFormValue<SelectOption['id'][]>(identifier)
  const [isOpen, setIsOpen] = useState(false)
  const [search, setSearch] = useState('')

  // Typed ids have no option to name them, so they serve as their own text. With options a and b
  // and the value [a, "green"], this gives one entry for "green".
  const created = value
    .filter((id) => !options.some((option) => option.id === id))
    .map((id) => ({ id, value: String(id) }))
  // Decoding comes before the search, so that the filter runs over the text that the rows show.
  const entries = [...options, ...created].map(({ id, value: text }) => ({ id, value: decodeEntities(text) }))
  // The search is compared with the ids here, not with the texts. Blank input offers nothing to
  // create.
  const isNew = search.trim() && !entries.some(({ id }) => alike(id, search))
  // An empty search is part of every text, so it shows all entries.
  const shown = [
    ...entries.filter((entry) => entry.value.toLowerCase().includes(search.toLowerCase())),
    ...(isNew ? [{ id: search, value: `Create "${search}"` }] : []),
  ]
  return (
    <TitledField {...{ identifier, title, description, required }}>
      <ChosenOptions
        label={label}
        chosen={entries.filter(({ id }) => value.includes(id))}
        onPress={() => setIsOpen(!isOpen)}
        onRemove={(id) => store(toggled(value, id))}
      />
      {isOpen && (
        <FieldBox>
          <Field variant="mediumText12Black" placeholder="Search..." value={search} onChangeText={setSearch} />
          {shown.map((entry) => (
            <CheckBox
              key={entry.id}
              label={entry.value}
              checked={value.includes(entry.id)}
              onPress={() => {
                store(toggled(value, entry.id))
                // Clearing the search brings the whole list back for the next choice.
                setSearch('')
              }}
            />
          ))}
          {!shown.length && <Text variant="mediumTextDotColor">{t('NO_RESULTS_FOUND')}</Text>}
        </FieldBox>
      )}
    </TitledField>
  )
}
