import type { SeriesTypeStats } from '#/api/statistics'

// The texts are the same in all languages.

export type CareerKind = 'batting' | 'bowling'

const seriesTypeLabels: Record<string, string> = { Twenty20: 'T20', OneDay: 'ODI' }
/** Series types that have no other name go by their own. */
export const seriesTypeLabel = (seriesType = '') => seriesTypeLabels[seriesType] ?? seriesType

/** A way to look at the figures of a series type: which rows they come from, and what tells the rows apart. */
interface Grouping {
  title: string
  rows: keyof SeriesTypeStats
  field: string
  /** Heads the list of choices. */
  choice: string
}
export type GroupingId = 'none' | 'year' | 'innings' | 'style'

const byYear: Grouping = { title: 'By Year', rows: 'yearWiseStats', field: 'matchYear', choice: 'Select Year' }
const byInnings: Grouping = {
  title: 'By Innings',
  rows: 'inningsWiseStats',
  field: 'innings_nummber',
  choice: 'Select Innings',
}

export const groupings: Record<CareerKind, Record<Exclude<GroupingId, 'none'>, Grouping>> = {
  batting: {
    year: byYear,
    innings: byInnings,
    style: {
      title: 'By Bowling Style',
      rows: 'bowlingStylesStats',
      field: 'bowlingStyle',
      choice: 'Select Bowling Style',
    },
  },
  bowling: {
    year: byYear,
    innings: byInnings,
    style: {
      title: 'By Batting Style',
      rows: 'battingStylesStats',
      field: 'battingStyle',
      choice: 'Select Batting Style',
    },
  },
}

/** The figures in the order of their cards. */
export const cards: Record<CareerKind, [field: string, title: string][]> = {
  batting: [
    ['matches', 'Matches'],
    ['innings', 'Innings'],
    ['ballsFaced', 'Balls Faced'],
    ['runsScored', 'Runs Scored'],
    ['average', 'Average'],
    ['strikeRate', 'Strike Rate'],
    ['highestScore', 'Highest Score'],
    ['notOuts', 'Not Outs'],
    ['fours', 'Fours'],
    ['sixers', 'Sixers'],
    ['ducks', 'Ducks'],
    ['twentyFives', '25s'],
    ['fifties', '50s'],
    ['seventyFives', '75s'],
    ['hundreds', 'Hundreds'],
    ['points', 'Points'],
  ],
  bowling: [
    ['matches', 'Matches'],
    ['innings', 'Innings'],
    ['runsConceded', 'Runs Conceded'],
    ['overs', 'Overs'],
    ['wickets', 'Wickets'],
    ['maidens', 'Maidens'],
    ['average', 'Average'],
    ['economy', 'Economy'],
    ['ballsBowled', 'Balls Bowled'],
    ['battingStyle', 'Batting Style'],
    ['innings_nummber', 'Innings Number'],
    ['matchYear', 'Match Year'],
    ['playerId', 'Player Id'],
    ['points', 'Points'],
    ['seriesType', 'Series Type'],
  ],
}
