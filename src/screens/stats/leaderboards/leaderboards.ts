import {
  type BattingLeaderRow,
  type BowlingLeaderRow,
  type FieldingLeaderRow,
  getBattingStatsThunk,
  getBowlingStatsThunk,
  getFeildingStatsThunk,
  type LeaderboardIds,
  type RankedPlayer,
} from '#/api/statistics'
import type { Question } from '#/core/answers/question'
import type { TextKey } from '#/i18n'

import { battingCategories } from './batting'
import { bowlingCategories } from './bowling'
import type { Category } from './category'
import { fieldingCategories } from './fielding'

export interface Leaderboard<Row> {
  question: Question<Row[], LeaderboardIds>
  emptyText: TextKey
  categories: Category<Row>[]
  inningsOf(row: Row): number
  /** Its filter offers the series of all years, under their own names; otherwise those of the year that the league shows. */
  offersAllSeries?: boolean
  /** Only its cards open a player's profile, not the names in its tables. */
  hasPlainNames?: boolean
}

const batting: Leaderboard<BattingLeaderRow> = {
  question: getBattingStatsThunk,
  emptyText: 'BATTING_STATS_NOT_AVAILABLE',
  categories: battingCategories,
  inningsOf: ({ innings }) => innings,
}
const bowling: Leaderboard<BowlingLeaderRow> = {
  question: getBowlingStatsThunk,
  emptyText: 'BOWLING_STATS_NOT_AVAILABLE',
  categories: bowlingCategories,
  inningsOf: ({ innings }) => innings,
  offersAllSeries: true,
  hasPlainNames: true,
}
const fielding: Leaderboard<FieldingLeaderRow> = {
  question: getFeildingStatsThunk,
  emptyText: 'FIELDING_STATS_NOT_AVAILABLE',
  categories: fieldingCategories,
  inningsOf: ({ totalMatches }) => totalMatches,
  offersAllSeries: true,
}

/** By the routes that show them. */
export const leaderboards: Record<'Batting Stats' | 'Bowling Stats' | 'Fielding Stats', Leaderboard<RankedPlayer>> = {
  'Batting Stats': batting,
  'Bowling Stats': bowling,
  'Fielding Stats': fielding,
}
