import { ALL } from '#/core/strings'

import { newDesignColors } from '../theme/palettes'

/** A choice above a picture of the field. */
export interface BadgeItem {
  id: number
  label: string | number
  /** What the filter compares; that of the badge for all of them is "All". */
  value: string | number
  color?: string
  /** Of the label on a light colour; else it is white. */
  labelColor?: string
}

/** All are chosen exactly when the badge for all is. */
export function toggleBadge(all: BadgeItem[], chosen: BadgeItem[], pressed: BadgeItem): BadgeItem[] {
  const isAllChosen = chosen.some(({ value }) => value === ALL)
  if (pressed.value === ALL) return isAllChosen ? [] : all
  const isChosen = chosen.some(({ id }) => id === pressed.id)
  const others = chosen.filter(({ id, value }) => value !== ALL && id !== pressed.id)
  const now = isChosen ? others : [...others, pressed]
  const single = all.filter(({ value }) => value !== ALL)
  const isComplete = single.every(({ id }) => now.some((badge) => badge.id === id))
  return isComplete ? [...now, ...all.filter(({ value }) => value === ALL)] : now
}

/** What the badges let through. With all of them chosen that is everything, also what has no badge. */
export function filterByBadges<Item>(
  items: Item[],
  all: BadgeItem[],
  chosen: BadgeItem[],
  valueOf: (item: Item) => BadgeItem['value'] | undefined,
) {
  const values = new Set(chosen.map(({ value }) => value))
  if (all.every(({ value }) => value === ALL || values.has(value))) return items
  return items.filter((item) => {
    const value = valueOf(item)
    return value !== undefined && values.has(value)
  })
}

/** The colours of a wagon wheel by the runs of the shot. No other number has one. */
const runColors = { 0: '#e0720a', 1: '#bce7fc', 2: '#d47df7', 3: '#8B8000', 4: '#272beb', 6: '#bb0505' }

export const colorOfRuns = (runs: number): string | undefined => runColors[runs as keyof typeof runColors]

/** The badges of a wagon wheel. */
export const checkBoxData: BadgeItem[] = [
  { id: 1, label: ALL, value: ALL, color: newDesignColors.primaryColor },
  ...Object.entries(runColors).map(([runs, color], index) => ({
    id: index + 2,
    label: Number(runs),
    value: Number(runs),
    color,
    ...(runs === '1' && { labelColor: newDesignColors.primaryColor }),
  })),
]
