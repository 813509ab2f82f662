import type { CareerRow, CareerStats, Figure } from '#/api/statistics'
import { calculateOverNumber, getBallsPerOverSeriesType, rateText } from '#/scoring/engine/arithmetic'

import type { CareerFilter } from './careerFilter'
import { cards, groupings, type CareerKind } from './careerTables'

/** The figures to show; nothing when there are none for the filter. */
export function figuresOf(kind: CareerKind, career: CareerStats | undefined, filter: CareerFilter) {
  const { seriesType = '', grouping, choice } = filter
  const stats = career?.[seriesType]
  if (!stats) return undefined
  if (grouping === 'none') return stats.overAllStats?.[0] ?? {}
  const { rows, field } = groupings[kind][grouping]
  const wanted = stats[rows]?.filter((row) => String(row[field] ?? '') === choice) ?? []
  return wanted.length ? sumOf(kind, wanted, seriesType) : undefined
}

/** These say of which row the figures are, which a sum can't. */
const rowFields = ['innings_nummber', 'matchYear', 'playerId', 'seriesType']

/** One row stands as it was sent. Several are added up, and their averages and rates are made of the sums. */
function sumOf(kind: CareerKind, rows: CareerRow[], seriesType: string): CareerRow {
  const total = (field: string) => rows.reduce((sum, row) => sum + (Number(row[field]) || 0), 0)
  const fields = cards[kind].map(([field]) => field).filter((field) => !rowFields.includes(field))
  const [only] = rows.length === 1 ? rows : []
  if (only) return Object.fromEntries(fields.map((field) => [field, only[field]]))

  const sums = Object.fromEntries(fields.map((field) => [field, total(field)]))
  if (kind === 'batting') {
    return {
      ...sums,
      average: rateText(total('runsScored'), total('innings') - total('notOuts')),
      strikeRate: rateText(100 * total('runsScored'), total('ballsFaced')),
      highestScore: highest(rows.map(({ highestScore }) => highestScore)),
    }
  }
  const [runs, balls] = [total('runsConceded'), total('ballsBowled')]
  return {
    ...sums,
    overs: calculateOverNumber(balls, seriesType),
    average: rateText(runs, total('wickets')),
    economy: rateText(runs * getBallsPerOverSeriesType({ seriesType }), balls),
    battingStyle: rows.findLast(({ battingStyle }) => battingStyle)?.battingStyle,
  }
}

/** Scores may have a star behind them. */
const highest = (scores: (Figure | undefined)[]) => {
  const runs = (score?: Figure) => parseInt(String(score), 10) || 0
  return scores.reduce((best, score) => (runs(score) > runs(best) ? score : best), 0)
}
