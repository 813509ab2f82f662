import type { BattingLeaderRow } from '#/api/statistics'
import type { TextKey } from '#/i18n'

import type { Column } from '../PlayersTable'
import { rate, type Category } from './category'

/** Who was never out has no average. */
export const formulaAve = ({ runsScored, innings = 1, notOuts = 0 }: BattingLeaderRow) =>
  rate(runsScored, innings - notOuts)

export const formulaSR = ({ runsScored, ballsFaced }: BattingLeaderRow) => rate(runsScored * 100, ballsFaced)

const played: Column<BattingLeaderRow>[] = [
  { title: 'M', text: ({ matches }) => matches },
  { title: 'Inn', text: ({ innings }) => innings },
]
const runs: Column<BattingLeaderRow> = { title: 'Runs', text: ({ runsScored }) => runsScored }

const category = (
  title: TextKey,
  leaders: string,
  unit: string,
  figure: (row: BattingLeaderRow) => string | number,
  heading = unit,
): Category<BattingLeaderRow> => ({
  title,
  leaders,
  unit,
  figure,
  columns: [...played, runs, { title: heading, text: figure, isBold: true }],
})

export const battingCategories: Category<BattingLeaderRow>[] = [
  {
    ...category('MOST_RUNS', 'Most Runs', 'Runs', ({ runsScored }) => runsScored),
    columns: [...played, { ...runs, isBold: true }, { title: 'Avg', text: formulaAve }],
    isAsSent: true,
    hasAds: true,
  },
  category('MOST_FOURS', 'Most Fours', 'Fours', ({ fours }) => fours),
  category('MOST_SIXES', 'Most Sixes', 'Sixes', ({ sixers }) => sixers),
  category('MOST_50s', 'Most Fifties', 'Fifties', ({ fifties }) => fifties, '50s'),
  category('MOST_100s', 'Most Hundreds', 'Hundreds', ({ hundreds }) => hundreds, '100s'),
  category('HIGHEST_SCORE', 'Highest Score', 'HS', ({ highestScore }) => highestScore),
  category('BEST_BATTING_AVERAGE', 'Best Batting Avg', 'Avg', formulaAve),
  {
    ...category('BEST_BATTING_STRIKE_RATE', 'Best Batting Strike Rate', 'S.R', formulaSR),
    rank: ({ runsScored, ballsFaced }) => (ballsFaced > 0 ? runsScored / ballsFaced : 0),
  },
]
