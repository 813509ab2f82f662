import type { CareerStats } from '#/api/statistics'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import { groupings, seriesTypeLabel, type CareerKind, type GroupingId } from './careerTables'

/** What the figures are limited to. */
export interface CareerFilter {
  /** The first of the figures, unless another one was chosen. */
  seriesType?: string
  grouping: GroupingId
  /** The year, the innings or the style. */
  choice?: string
}

export const seriesTypeOptions = (career: CareerStats = {}): SelectOption[] =>
  Object.keys(career).map((id) => ({ id, value: seriesTypeLabel(id) }))

/** The years from the newest, the innings from the first, and the styles as they come. */
export function choicesOf(kind: CareerKind, career: CareerStats | undefined, filter: CareerFilter): SelectOption[] {
  const { seriesType = '', grouping } = filter
  if (grouping === 'none') return []
  const { rows, field } = groupings[kind][grouping]
  const values = career?.[seriesType]?.[rows]?.map((row) => String(row[field] ?? '')) ?? []
  const choices = [...new Set(values)].filter(Boolean)
  if (grouping === 'year') choices.sort((one, other) => Number(other) - Number(one))
  if (grouping === 'innings') choices.sort((one, other) => Number(one) - Number(other))
  return choices.map((id) => ({ id, value: grouping === 'innings' ? `Innings ${id}` : id }))
}

/** Puts the first there is in the place of what the figures lack. */
export function fitFilter(kind: CareerKind, career: CareerStats | undefined, filter: CareerFilter): CareerFilter {
  const types = Object.keys(career ?? {})
  const seriesType = types.find((type) => type === filter.seriesType) ?? types[0]
  const choices = choicesOf(kind, career, { ...filter, seriesType })
  const choice = choices.find(({ id }) => id === filter.choice) ?? choices[0]
  return { seriesType, grouping: filter.grouping, choice: choice && String(choice.id) }
}
