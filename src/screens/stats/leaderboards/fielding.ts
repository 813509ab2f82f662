import type { FieldingLeaderRow } from '#/api/statistics'
import { safeToNumber } from '#/core/format'
import type { TextKey } from '#/i18n'

import type { Column } from '../PlayersTable'
import type { Category } from './category'

type Figure = (row: FieldingLeaderRow) => number

/** A count that wasn't sent is 0. */
const count =
  (name: 'catches' | 'wkcatches' | 'direct' | 'indirect' | 'stumpings'): Figure =>
  (row) =>
    safeToNumber(row[name])
const [keeperCatches, direct, indirect, stumpings] = [
  count('wkcatches'),
  count('direct'),
  count('indirect'),
  count('stumpings'),
]
/** The service counts the wicket-keeper's among all catches. */
const fieldCatches: Figure = (row) => count('catches')(row) - keeperCatches(row)

const sum =
  (...figures: Figure[]): Figure =>
  (row) =>
    figures.reduce((total, figure) => total + figure(row), 0)

const played = ({ totalMatches }: FieldingLeaderRow) => totalMatches

/** One kind of dismissal. */
const single = (title: TextKey, leaders: string, unit: string, figure: Figure): Category<FieldingLeaderRow> => ({
  title,
  leaders,
  unit,
  figure,
  columns: [
    { title: 'M', text: played },
    { title: 'Inn', text: played },
    { title: unit, text: figure },
  ],
})

/** Several kinds together, with a column for each. */
const combined = (
  title: TextKey,
  leaders: string,
  unit: string,
  figure: Figure,
  parts: Record<string, Figure>,
): Category<FieldingLeaderRow> => ({
  title,
  leaders,
  unit,
  figure,
  columns: Object.entries({ ...parts, Total: figure }).map(([heading, text]): Column<FieldingLeaderRow> => ({
    title: heading,
    text,
  })),
})

const others = { RO: direct, IRO: indirect, Stump: stumpings }

export const fieldingCategories = [
  single('MOST_CATCHES', 'Most Catches', 'Catches', fieldCatches),
  combined('BEST_WICKET_KEEPER', 'Best Wicket keeper', 'Total', sum(keeperCatches, direct, indirect, stumpings), {
    Cat: keeperCatches,
    ...others,
  }),
  combined('BEST_FIELDER', 'Best Fielder', 'Total', sum(fieldCatches, direct, indirect), {
    Cat: fieldCatches,
    ...others,
  }),
  combined(
    'OVERALL_FIELDING_STATS',
    'Overall Fielding Stats',
    'Overall Stats',
    sum(fieldCatches, keeperCatches, direct, indirect, stumpings),
    { Cat: fieldCatches, WC: keeperCatches, RO: direct, IRO: indirect, S: stumpings },
  ),
  single('MOST_RUNOUTS', 'Most Run Outs', 'Runouts', direct),
  single('MOST_INDIRECT_RUNOUTS', 'Most Indirect Run Outs', 'Indirect Runouts', indirect),
]
