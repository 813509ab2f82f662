import type { PlayerStatsSummary } from '#/api/statistics'

/** What a player's rows come to; 0 where there are none, and a dash while nobody knows. */
export function careerTotals(stats: PlayerStatsSummary | undefined) {
  const total = <Row extends object>(rows: Row[] | null | undefined, field: keyof Row) =>
    stats ? (Array.isArray(rows) ? rows : []).reduce((sum, row) => sum + (Number(row[field]) || 0), 0) : '-'
  const { battingStats, bowlingStats } = stats ?? {}
  return {
    batting: { matches: total(battingStats, 'matches'), runs: total(battingStats, 'runsScored') },
    bowling: { matches: total(bowlingStats, 'matches'), wickets: total(bowlingStats, 'wickets') },
  }
}
