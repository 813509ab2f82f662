import { safeToNumber } from '#/core/format'
import type { TextKey } from '#/i18n'
import { quotientText } from '#/scoring/engine/arithmetic/quotients'

import type { Column } from '../PlayersTable'

/** One thing to be the best at: a tab of a leaderboard. Its members are methods, so that boards of all rows fit. */
export interface Category<Row> {
  title: TextKey
  /** Its name among the leaders of a league, by which it is opened. */
  leaders: string
  /** What the figure is called on the cards of the first three. */
  unit: string
  figure(row: Row): string | number
  /** Where the cards round the figure otherwise. */
  cardFigure?(row: Row): string
  /** Where the figure as it is shown doesn't say who is better: the highest of these does. */
  rank?(row: Row): number
  columns: Column<Row>[]
  /** The table keeps the service's order, whoever is on the cards. */
  isAsSent?: boolean
  hasAds?: boolean
}

/**
 * Nothing in anything and anything in nothing are "0.00", however many decimals others have. The service may send
 * figures as texts.
 */
export function rate(dividend: number, divisor: number, decimals = 2) {
  const [sum, count] = [safeToNumber(dividend), safeToNumber(divisor)]
  return sum && count > 0 ? quotientText(sum, count, decimals) : '0.00'
}

/** The service knows a leader by a name that no category has. */
const otherNames: Record<string, string> = { 'Highest Strike Rate': 'Best Batting Strike Rate' }

/** The tab that a leader's category opens; the first one for any other text. */
export function getInitialTabs(categories: Pick<Category<unknown>, 'leaders'>[], name = '') {
  const index = categories.findIndex(({ leaders }) => leaders === (otherNames[name] ?? name))
  return Math.max(0, index)
}

/** The best come first; equals stay in the service's order. */
export function ranking<Row>({ figure, rank = (row) => Number(figure(row)) }: Category<Row>, rows: Row[]) {
  const ranked = rows.map((row) => ({ row, value: safeToNumber(rank(row)) }))
  return ranked.sort((one, other) => other.value - one.value).map(({ row }) => row)
}
