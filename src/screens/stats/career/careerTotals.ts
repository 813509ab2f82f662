import type { PlayerStatsSummary } from '#/api/statistics'

const total = <Row extends object>(rows: Row[] | null | undefined, field: keyof Row) =>
  (Array.isArray(rows) ? rows : []).reduce((sum, row) => sum + (Number(row[field]) || 0), 0)

/** What a player's rows come to; 0 where there are none. */
export const careerTotals = ({ battingStats, bowlingStats }: PlayerStatsSummary = {}) => ({
  batting: { matches: total(battingStats, 'matches'), runs: total(battingStats, 'runsScored') },
  bowling: { matches: total(bowlingStats, 'matches'), wickets: total(bowlingStats, 'wickets') },
})
