import type { ComponentProps, ReactNode, Ref } from 'react'

import type { IsolatedPageHandle } from '#/platform/IsolatedPage'

import type { SelectOption } from '../controls/dialogs/SelectModalComponent'
import type { TextInputProps } from '../controls/inputs/TextInput'
import type { TabItem } from '../controls/tabs/Tabs'
import type { Switch } from '../kit/Switch'

/** Where a value stands in the form's values: names and list positions joined by full stops ("scorers.0.name"). */
export type FieldPath<Values> = Values extends readonly (infer Item)[]
  ? Step<`${number}`, Item>
  : Values extends object
    ? { [Name in keyof Values & string]-?: Step<Name, NonNullable<Values[Name]>> }[keyof Values & string]
    : never
type Step<Name extends string, Value> = Name | `${Name}.${FieldPath<Value>}`

/** Drawn above the control. */
interface Header {
  title?: string
  description?: string
}

/** What each kind of field takes besides the settings that all have in common. */
interface FieldSettings {
  textInput: Header & {
    label: string
    placeholder?: string
    onChange?: (text: string) => void
    fieldProps?: TextInputProps & { showEditIcon?: boolean }
  }
  textarea: Header & { label?: string; placeholder?: string }
  textEditor: Header & { label?: string; editorRef?: Ref<IsolatedPageHandle> }
  /** Stores the day alone: "2024-03-05T00:00:00Z". */
  datePicker: { label?: string }
  timePicker: Header & { label?: string }
  switch: { label?: string; fieldProps?: Partial<ComponentProps<typeof Switch>> }
  checkbox: Header
  selectModal: { label?: string; options?: SelectOption[]; onChange?: (id: SelectOption['id']) => void }
  multiSelectModal: Header & { label?: string; options?: SelectOption[] }
  multiSelectDropdown: Header & { label?: string; options?: SelectOption[] }
  autoCompleteDropdown: {
    label?: string
    /** The suggestions for what is typed at the moment. */
    options?: SelectOption[]
    /** Told what is typed. */
    onChange?: (text: string) => void
    /** Told who or what is chosen, and an empty id when the field is cleared. */
    onSelect?: (id: SelectOption['id']) => void
    /** Text of the value that the form starts with. */
    initialValue?: string
    /** Stands before the label. */
    prefix?: ReactNode
  }
  radio: {
    label?: string
    options?: SelectOption[]
    /** Chooses the first option where there is no value yet. True unless said otherwise. */
    setDefaultValue?: boolean
    onChange?: (id: SelectOption['id']) => void
  }
  pill: { label?: string; fieldProps?: { data: TabItem[]; onChangeTab?: (key: string) => void } }
  dragger: Header & { options?: SelectOption[]; draggerFieldHeight?: number }
  upload: {
    /** One round picture in place of a list of files. */
    uploadType?: 'profile'
    /** It is the picture of a team, and stored in this league. */
    leagueOfTeam?: number | string
    /** Pictures only. */
    disableDocUpload?: boolean
  }
  /** Nothing but its `render`: hides a field without moving the others, or holds free content. */
  empty: object
}

export type FormFieldKind = keyof FieldSettings

interface CommonSettings<Kind extends FormFieldKind, Path extends string> {
  type: Kind
  /** The place of the field's value in the form's values. A field whose place changes starts afresh. */
  identifier: Path
  /** Draws the red star; what is really required, the form's schema says. True unless said otherwise. */
  required?: boolean
  /** The form's own unless said otherwise. */
  readonly?: boolean
  /** Drawn right under the field. */
  render?: ReactNode
}

/** One field of a form whose values are `Values`. */
export type FormFieldEntry<Values = Record<string, unknown>> = {
  [Kind in FormFieldKind]: CommonSettings<Kind, Kind extends 'empty' ? string : FieldPath<Values>> & FieldSettings[Kind]
}[FormFieldKind]

/** What the component of a kind is drawn with: its entry, where the form has filled in what was left out. */
export type FormFieldProps<Kind extends FormFieldKind> = Omit<CommonSettings<Kind, string>, 'type' | 'render'> &
  FieldSettings[Kind] & { required: boolean; readonly: boolean }
