/*
 * Draws one field of a form from its entry: `type` picks a component from a table, and the
 * remaining settings become that component's props. A context carries the readonly state of the
 * whole form down to the fields. Components wrapped in `later` come in through a dynamic import,
 * while the others are imported together with this module.
 */
import { createContext, useContext, type ComponentType } from 'react'

import { Steady } from '../kit/Steady'
import { later } from '../later'
import { AutoCompleteDropdown } from './fields/AutoCompleteDropdown'
import { CheckboxField } from './fields/CheckboxField'
import { DatePickerField } from './fields/DatePickerField'
import { MultiSelectDropdown } from './fields/MultiSelectDropdown'
import { MultiSelectModal } from './fields/MultiSelectModal'
import { PillsField } from './fields/PillsField'
import { RadioField } from './fields/RadioField'
import { SelectModal } from './fields/SelectModal'
import { SwitchField } from './fields/SwitchField'
import { TextAreaField } from './fields/TextAreaField'
import { TextInputField } from './fields/TextInputField'
import { TimePickerField } from './fields/TimePickerField'
import type { FormFieldEntry, FormFieldKind, FormFieldProps } from './fieldTypes'

/** What draws each kind of field. The heavy ones are loaded when a form first shows them. */
const fields: { [Kind in FormFieldKind]: ComponentType<FormFieldProps<Kind>> } = {
  textInput: TextInputField,
  selectModal: SelectModal,
  multiSelectModal: MultiSelectModal,
  autoCompleteDropdown: AutoCompleteDropdown,
  textarea: TextAreaField,
  datePicker: DatePickerField,
  timePicker: TimePickerField,
  radio: RadioField,
  switch: SwitchField,
  checkbox: CheckboxField,
  pill: PillsField,
  dragger: later(async () => (await import('../gestures')).DraggerField),
  textEditor: later(async () => (await import('./fields/TextEditorField')).TextEditorField),
  upload: later(async () => (await import('./fields/UploadField')).UploadField),
  multiSelectDropdown: MultiSelectDropdown,
  // Draws no control, yet the entry's `render` still appears, because `FormField` puts it after
  // the component.
  empty: () => null,
}

/** Whether the form only shows its values. */
export const FormReadonly = createContext(false)

export function FormField({ entry }: { entry: FormFieldEntry }) {
  const isFormReadonly = useContext(FormReadonly)
  // Defaults fill in only what is undefined: an entry with `readonly: false` hands false to its
  // field even inside a readonly form. `type` and `render` are taken out here and don't reach the
  // component.
  const { type, render, required = true, readonly = isFormReadonly, ...settings } = entry
  // The table pairs each kind with the component that takes its entries; the compiler can't follow that through `type`.
  const Field = fields[type] as ComponentType<FormFieldProps<FormFieldKind>>
  // With the identifier as key, React mounts a new component when the place changes, even if the
  // kind stays the same.
  return (
    <>
      <Steady>
        <Field key={entry.identifier} {...settings} required={required} readonly={readonly} />
      </Steady>
      {render}
    </>
  )
}
