import type { BattingLeaderRow, BowlingLeaderRow, FieldingLeaderRow, RankedPlayer } from '#/api/statistics'

import { getInitialTabs, ranking } from './category'
import { leaderboards } from './leaderboards'

type Board = keyof typeof leaderboards

/** What stands in the first column, who is on the cards, and the last figure of each line. */
function page(board: Board, leaders: string, rows: Partial<RankedPlayer>[]) {
  const { categories } = leaderboards[board]
  const category = categories[getInitialTabs(categories, leaders)]!
  const { unit, figure, cardFigure = figure, columns } = category
  const ranked = ranking(category, rows as RankedPlayer[])
  return {
    order: ranked.map(({ firstName }) => firstName).join(' '),
    card: `${cardFigure(ranked[0]!)} ${unit}`,
    first: columns.map(({ text }) => text(ranked[0]!)),
  }
}

const batters: Partial<BattingLeaderRow>[] = [
  { firstName: 'Ann', matches: 5, innings: 5, notOuts: 1, runsScored: 199, ballsFaced: 160 },
  { firstName: 'Ben', matches: 6, innings: 5, runsScored: 210, ballsFaced: 210 },
  { firstName: 'Cal', matches: 3, innings: 3, notOuts: 3, runsScored: 80, ballsFaced: 50 },
  { firstName: 'Dan', matches: 1, innings: 1, notOuts: 0, runsScored: 0, ballsFaced: 2 },
  { firstName: 'Eve', matches: 1, innings: 1, notOuts: 1, runsScored: 1, ballsFaced: 0 },
]
const bowlers: Partial<BowlingLeaderRow>[] = [
  { firstName: 'Idle', matches: 2, innings: 0, balls: 0, runs: 0, wickets: 0 },
  { firstName: 'Wild', matches: 2, innings: 1, balls: 6, runs: 31, wickets: 0 },
  { firstName: 'Fair', matches: 2, innings: 2, balls: 80, runs: 31, wickets: 2 },
  { firstName: 'Mean', matches: 2, innings: 1, balls: 24, runs: 0, wickets: 3 },
]
const fielders: Partial<FieldingLeaderRow>[] = [
  { firstName: 'Keeper', totalMatches: 5, catches: 3, wkcatches: 3, direct: 1, indirect: 0, stumpings: 2 },
  { firstName: 'Outfielder', totalMatches: 5, catches: 4, direct: 2, indirect: 1 },
]

test.each<[Board, string, Partial<RankedPlayer>[], ReturnType<typeof page>]>([
  [
    'Batting Stats',
    'Most Runs',
    batters,
    { order: 'Ben Ann Cal Eve Dan', card: '210 Runs', first: [6, 5, 210, '42.00'] },
  ],
  [
    'Batting Stats',
    'Best Batting Avg',
    batters,
    { order: 'Ann Ben Cal Dan Eve', card: '49.75 Avg', first: [5, 5, 199, '49.75'] },
  ],
  [
    'Batting Stats',
    'Highest Strike Rate',
    batters.slice(0, 2).concat(batters.slice(3)),
    { order: 'Ann Ben Dan Eve', card: '124.38 S.R', first: [5, 5, 199, '124.38'] },
  ],
  [
    'Bowling Stats',
    'Best Bowling Average',
    bowlers,
    { order: 'Mean Fair Idle Wild', card: '0.00 Avg', first: [2, 1, '0.00', '0.00'] },
  ],
  [
    'Bowling Stats',
    'Best Bowling Average',
    bowlers.slice(0, 3),
    { order: 'Fair Idle Wild', card: '15.5 Avg', first: [2, 2, '2.33', '15.50'] },
  ],
  [
    'Bowling Stats',
    'Best Bowling Strike Rate',
    bowlers,
    { order: 'Mean Fair Idle Wild', card: '8.00 S.R', first: [2, 1, '0.00', '8.00'] },
  ],
  [
    'Bowling Stats',
    'Best Bowling Economy Rate',
    bowlers,
    { order: 'Mean Fair Wild Idle', card: '0.00 E.R', first: [2, 1, '0.00', '0.00'] },
  ],
  ['Fielding Stats', 'Most Catches', fielders, { order: 'Outfielder Keeper', card: '4 Catches', first: [5, 5, 4] }],
  [
    'Fielding Stats',
    'Best Wicket keeper',
    fielders,
    { order: 'Keeper Outfielder', card: '6 Total', first: [3, 1, 0, 2, 6] },
  ],
  ['Fielding Stats', 'Best Fielder', fielders, { order: 'Outfielder Keeper', card: '7 Total', first: [4, 2, 1, 0, 7] }],
  [
    'Fielding Stats',
    'Overall Fielding Stats',
    fielders,
    { order: 'Outfielder Keeper', card: '7 Overall Stats', first: [4, 0, 2, 1, 0, 7] },
  ],
])('%s: %s', (board, leaders, rows, expected) => {
  expect(page(board, leaders, rows)).toEqual(expected)
})

const asTexts = <Row extends object>(rows: Row[]) =>
  rows.map((row) => Object.fromEntries(Object.entries(row).map(([name, value]) => [name, String(value)])) as Row)

test.each<[Board, string, Partial<RankedPlayer>[]]>([
  ['Batting Stats', 'Best Batting Strike Rate', batters],
  ['Bowling Stats', 'Best Bowling Average', bowlers],
  ['Bowling Stats', 'Best Bowling Economy Rate', bowlers],
  ['Fielding Stats', 'Overall Fielding Stats', fielders],
])('%s: %s is the same of figures that come as texts', (board, leaders, rows) => {
  const { order, card } = page(board, leaders, rows)
  expect(page(board, leaders, asTexts(rows))).toMatchObject({ order, card })
})

test.each<[Board, string | undefined, string]>([
  ['Batting Stats', 'Most Fifties', 'MOST_50s'],
  ['Bowling Stats', 'Most Five Wickets', 'FIVE_WICKETS_HAUL'],
  ['Bowling Stats', '5 Wickets Haul', 'MOST_WICKETS'],
  ['Fielding Stats', 'Best Wicket Keeper', 'MOST_CATCHES'],
  ['Fielding Stats', undefined, 'MOST_CATCHES'],
])('%s opened with %s', (board, leaders, title) => {
  const { categories } = leaderboards[board]
  expect(categories[getInitialTabs(categories, leaders)]!.title).toBe(title)
})
