import type { ReactNode } from 'react'

import type { FieldPath, FormFieldEntry } from './fieldTypes'

/** What a form shows, from top to bottom. A list within the list is a row: its fields stand side by side. */
export type FormConfigEntry<Values = Record<string, unknown>> = FormLayoutEntry<Values> | FormItem<Values>

/** A part of a form that stands by itself or in a row. */
export type FormItem<Values = Record<string, unknown>> =
  FormFieldEntry<Values> | FormFieldArrayEntry<Values> | FormItem<Values>[]

export type FormLayoutEntry<Values = Record<string, unknown>> =
  | {
      /** A card that opens and closes. */
      renderType: 'dropdown'
      renderTypeTitle?: string
      defalutDropdownOpen?: boolean
      /** Shown in place of `innerConfig`. */
      render?: ReactNode
      innerConfig?: FormConfigEntry<Values>[]
    }
  | {
      /** A card with a border. */
      renderType: 'section'
      renderTypeTitle?: string
      renderTypeDescription?: string
      innerConfig?: FormConfigEntry<Values>[]
    }
  | {
      renderType: 'innerSection'
      innerSectionTitle?: string
      innerSectionDescription?: string
      innerConfig?: FormConfigEntry<Values>[]
    }

/** The fields of a list, one element for each of its items. */
export interface FormFieldArrayEntry<Values = Record<string, unknown>> {
  type: 'fieldArray'
  /** The place of the list in the form's values. */
  identifier: FieldPath<Values>
  fields: FormFieldArrayElement<Values>[]
  formArrayProps?: FormArrayProps
}

export type FormFieldArrayElement<Values = Record<string, unknown>> =
  { innerConfig: FormConfigEntry<Values>[] } | FormFieldEntry<Values>[] | FormFieldEntry<Values>

type StoredId = string | number

export interface FormArrayProps {
  /** Names the elements for as long as they last, so that one that is deleted leaves nothing begun in its fields. */
  keys?: string[]
  /** A line above each element. */
  formFieldsTitles?: string[]
  /** The delete icon stands in that line and not after the fields. */
  renderDeleteIconAtTop?: boolean
  enableDelete?: boolean
  /** For each element that the service has stored, its id: deleting it asks first, then calls `deleteCallback`. */
  deletableIds?: (StoredId | null | undefined)[]
  /** Deletes a stored element. The element stays if this throws or answers false. */
  deleteCallback?: (id: StoredId) => Promise<unknown>
  /** Called after an element that isn't stored has gone. */
  deleteCallbackWithoutConfirmation?: () => void
  deleteConfirmationModalDescription?: string
  showAddButton?: boolean
  addButtonTitle?: string
  /** The add button stops at so many elements. None or 0: it never does. */
  maxLength?: number
  /** The item that the add button appends. */
  objectToBeAdded?: unknown
}
