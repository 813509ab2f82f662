/*
 * Defines the columns of the table of innings for batting and for bowling. Each column pairs a
 * title with a function that reads its cell from a row. Small builders make these pairs: some pass
 * a field on as sent, others work out an average per match or a percentage of the innings.
 */
import type { CareerRow } from '#/api/statistics'
import { safeToNumber } from '#/core/format'
import { rateText } from '#/scoring/engine/arithmetic/quotients'

export type InningsColumn = [title: string, text: (row: CareerRow) => CareerRow[string]]

/**
 * The value is not converted, so a field the row lacks gives an empty cell.
 */
const sent = (title: string, field: string): InningsColumn => [title, (row) => row[field]]

/**
 * 9 fours in 4 matches give 2.25. Counts may come as text, hence the conversion; without matches
 * the result is 0.00.
 */
const perMatch = (title: string, field: string): InningsColumn => [
  title,
  (row) => rateText(safeToNumber(row[field]), safeToNumber(row.matches), 2),
]
/**
 * 1 fifty in 4 innings gives 25.0%, and no innings give 0.0%.
 */
const perInnings = (title: string, countOf: (row: CareerRow) => number): InningsColumn => [
  title,
  (row) => `${rateText(100 * countOf(row), safeToNumber(row.innings), 1)}%`,
]
const scores = (title: string, field: string) => perInnings(title, (row) => safeToNumber(row[field]))

/**
 * The order here is the order on the screen. Titles must differ within a list, because the table
 * uses them as React keys. "Out %" counts the innings that ended with an out: 4 innings with 1 not
 * out give 75.0%.
 */
export const tableConfig: Record<'batting' | 'bowling', InningsColumn[]> = {
  batting: [
    sent('Matches', 'matches'),
    sent('Innings', 'innings'),
    sent('Average', 'average'),
    sent('Strike Rate', 'strikeRate'),
    perMatch('4s Avg/Match', 'fours'),
    perMatch('6s Avg/Match', 'sixers'),
    scores('25s %', 'twentyFives'),
    scores('50s %', 'fifties'),
    scores('75s %', 'seventyFives'),
    scores('100s %', 'hundreds'),
    sent('Runs Scored', 'runsScored'),
    sent('Balls Faced', 'ballsFaced'),
    sent('Highest Score', 'highestScore'),
    sent('Not Outs', 'notOuts'),
    sent('Fours', 'fours'),
    sent('Sixes', 'sixers'),
    sent('Ducks', 'ducks'),
    perInnings('Out %', ({ innings, notOuts }) => safeToNumber(innings) - safeToNumber(notOuts)),
    sent('Points', 'points'),
    sent('25s', 'twentyFives'),
    sent('50s', 'fifties'),
    sent('75s', 'seventyFives'),
    sent('100s', 'hundreds'),
  ],
  bowling: [
    sent('Matches', 'matches'),
    sent('Innings', 'innings'),
    sent('Runs Conceded', 'runsConceded'),
    sent('Overs', 'overs'),
    sent('Wickets', 'wickets'),
    perMatch('Wickets Avg/Match', 'wickets'),
    sent('Maidens', 'maidens'),
    sent('Average', 'average'),
    sent('Economy', 'economy'),
    sent('Balls Bowled', 'ballsBowled'),
    sent('Batting Style', 'battingStyle'),
    sent('Match Year', 'matchYear'),
    sent('Points', 'points'),
  ],
}
