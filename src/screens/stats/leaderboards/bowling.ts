import type { BowlingLeaderRow } from '#/api/statistics'
import type { TextKey } from '#/i18n'

import { rate, type Category } from './category'

export const formulaBowlingAve = ({ runs, wickets }: BowlingLeaderRow, decimals = 2) => rate(runs, wickets, decimals)

export const formulaEcon = ({ runs, balls }: BowlingLeaderRow) => rate(runs * 6, balls)

export const formulaBowlingSR = ({ balls, wickets }: BowlingLeaderRow) => rate(balls, wickets)

const category = (
  title: TextKey,
  leaders: string,
  unit: string,
  figure: (row: BowlingLeaderRow) => string | number,
  heading = unit,
): Category<BowlingLeaderRow> => ({
  title,
  leaders,
  unit,
  figure,
  columns: [
    { title: 'M', text: ({ matches }) => matches },
    { title: 'Inn', text: ({ innings }) => innings },
    { title: 'Econ', text: formulaEcon },
    { title: heading, text: figure, isBold: true },
  ],
})

const last = -Number.MAX_VALUE

/** The lowest figure is the best, 0 too; who has none, for want of balls or wickets, comes last. */
const lowest = (figure: (row: BowlingLeaderRow) => string, per: 'balls' | 'wickets') => ({
  rank: (row: BowlingLeaderRow) => (Number(row[per]) ? -Number(figure(row)) : last),
})

export const bowlingCategories: Category<BowlingLeaderRow>[] = [
  category('MOST_WICKETS', 'Most Wickets', 'Most Wickets', ({ wickets }) => wickets, 'Wickets'),
  category('MOST_DOT_BALLS', 'Most Dot Balls', 'Most Dot Balls', ({ dotBalls }) => dotBalls, 'Dots'),
  {
    ...category('BEST_BOWLING_AVERAGE', 'Best Bowling Average', 'Avg', formulaBowlingAve),
    ...lowest(formulaBowlingAve, 'wickets'),
    cardFigure: (row) => formulaBowlingAve(row, 1),
  },
  {
    ...category('BEST_BOWLING_STRIKE_RATE', 'Best Bowling Strike Rate', 'S.R', formulaBowlingSR),
    ...lowest(formulaBowlingSR, 'wickets'),
  },
  {
    ...category('BEST_BOWLING_ECONOMY_RATE', 'Best Bowling Economy Rate', 'E.R', formulaEcon),
    ...lowest(formulaEcon, 'balls'),
  },
  category('FOUR_WICKETS_HAUL', 'Most Four Wickets', '4W', ({ fourWickets }) => fourWickets),
  category('FIVE_WICKETS_HAUL', 'Most Five Wickets', '5W', ({ fiveWickets }) => fiveWickets),
]
