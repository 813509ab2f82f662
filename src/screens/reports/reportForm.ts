import type { Schema } from 'yup'

import type { Id } from '#/api/ids'
import type { MatchHeaders, MatchInfo } from '#/api/matches'
import type { Stored } from '#/api/reports'
import { formatTimestampToTime } from '#/core/dates'
import type { Translate } from '#/i18n'
import { getNumbersData } from '#/scoring/engine/arithmetic/lists'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { readTime, timeText } from '#/ui/form/dateTimes'
import type { FormConfigEntry, FormLayoutEntry } from '#/ui/form/formConfig'

/** The match that a report is about, and the report as it was loaded; there is none yet where nobody has filed one. */
export interface ReportedMatch<Report> {
  matchId: Id
  info?: MatchInfo
  headers?: MatchHeaders
  record?: Report
}

export interface SectionsContext<Report, Values> {
  match: ReportedMatch<Report>
  /** The present ones. */
  values: Values
  setValue: (path: string, value: unknown) => void
  t: Translate
}

/** One kind of report: its form, and how the stored record becomes the form's values and they a record again. */
export interface ReportForm<Report, Values> {
  sections: (context: SectionsContext<Report, Values>) => FormConfigEntry<Values>[]
  schema: Schema
  fromRecord: (record?: Report) => Values
  toRecord: (values: Values, match: ReportedMatch<Report>) => Report
}

/** A card of the form, closed at first. */
export const card = <Values>(title: string, innerConfig: FormConfigEntry<Values>[]): FormLayoutEntry<Values> => ({
  renderType: 'dropdown',
  renderTypeTitle: title,
  innerConfig,
})

/** A stored time as a time field takes it. One that can't be read leaves the field empty. */
export function fieldTime(stored?: string | null) {
  const time = readTime(stored ?? '')
  return time ? timeText(time) : ''
}

/** A time field's value as reports hold it: "02:05 pm". */
export function reportTime(value: string) {
  const time = readTime(value)
  return time ? formatTimestampToTime(time) : null
}

export const textOf = (stored?: Stored) => String(stored ?? '')

/** The id of a chosen option is a text in the form, and 0 stands for no choice. */
export const choiceOf = (stored?: Stored) => (Number(stored) === 0 ? '' : textOf(stored))

/** Some members of a record, each read in the same way. */
export const membersOf = <Name extends string, Value>(
  names: readonly Name[],
  record: Partial<Record<Name, Value>> | undefined,
  read: (stored?: Value) => string,
) => Object.fromEntries(names.map((name) => [name, read(record?.[name])])) as Record<Name, string>

/** The choices from 1 up to a number. */
export const numbersUpTo = (last: number): SelectOption[] => getNumbersData(last).map(({ id }) => ({ id, value: id }))

/** Options whose ids are their places, counted from 1. */
export const numbered = (texts: string[]): SelectOption[] =>
  texts.map((value, index) => ({ id: String(index + 1), value }))
