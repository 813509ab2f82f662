/*
 * Defines the values, rules, fields and payload of the form that names an advanced series. The
 * count of divisions is kept as typed, and linesOf turns it into a number of lines. Fields, rules
 * and payload all go by that number, so the lines shown are those checked and sent. Names beyond
 * it stay in the form's values but are left out.
 */
import { array, object, string } from 'yup'

import type { ProSeriesPayload } from '#/api/seriesSettings'
import { dayText } from '#/ui/form/dateTimes'
import type { FormArrayProps, FormConfigEntry } from '#/ui/form/formConfig'

import { wholeNumber, startDateRule } from './seriesRules'

export interface AdvancedSeriesValues {
  name: string
  startDate: string
  divisionCount: string
  /** Names by line. They outlive a smaller count, so that a slip of the finger takes none away. */
  divisions: string[]
}

/**
 * A function, so that each new form starts with the current day and an array of its own.
 */
export const newAdvancedSeries = (): AdvancedSeriesValues => ({
  name: '',
  startDate: dayText(new Date()),
  divisionCount: '',
  divisions: [],
})

/**
 * Caps the lines drawn while a large count is being typed: '150' gives 99 lines, '2.7' gives 2,
 * and 'abc' or '-3' gives none.
 */
const mostDivisions = 99

/** How many lines the form has for the names of divisions. */
const linesOf = (divisionCount?: string) => Math.min(Math.max(Math.trunc(Number(divisionCount)) || 0, 0), mostDivisions)

/**
 * Cuts or pads the names to the count: A, B, C with '2' gives A, B, and with '4' gives A, B, C and
 * an empty name.
 */
const shownNames = (divisions: string[], divisionCount?: string) =>
  Array.from({ length: linesOf(divisionCount) }, (_, line) => divisions[line] ?? '')

export const proSeriesPayload = ({ divisions, ...values }: AdvancedSeriesValues): ProSeriesPayload => ({
  ...values,
  divisions: shownNames(divisions, values.divisionCount).map((name) => ({ name })),
})

const name = string().required('Series Name is required')
export const renameRules = object({ name })

/**
 * The names are cut or padded before they are checked. A line left empty therefore fails, while a
 * leftover name behind a smaller count can't block the form.
 */
export const advancedSeriesRules = object({
  name,
  startDate: startDateRule,
  divisionCount: wholeNumber('No. of Divisions')
    .test('least', 'There must be at least 1 division', (count) => Number(count) >= 1)
    .test('most', `There can be at most ${mostDivisions} divisions`, (count) => Number(count) <= mostDivisions),
  divisions: array()
    .of(string().required('Division name is required'))
    .when('divisionCount', ([count], list) => list.transform((names: string[]) => shownNames(names, count))),
})

/**
 * Identifiers count from 0 and labels from 1: divisions.0 is Division 1.
 */
export const advancedSeriesFields = (
  { divisionCount }: AdvancedSeriesValues,
  deletion: FormArrayProps,
): FormConfigEntry<AdvancedSeriesValues>[] => [
  { type: 'textInput', identifier: 'name', label: 'Series Name' },
  { type: 'datePicker', identifier: 'startDate', label: 'Start Date' },
  {
    type: 'textInput',
    identifier: 'divisionCount',
    label: 'No. of Divisions',
    fieldProps: { keyboardType: 'decimal-pad' },
  },
  {
    type: 'fieldArray',
    identifier: 'divisions',
    fields: Array.from({ length: linesOf(divisionCount) }, (_, line) => ({
      type: 'textInput',
      identifier: `divisions.${line}`,
      label: `Division ${line + 1}`,
    })),
    formArrayProps: { enableDelete: true, ...deletion },
  },
]
