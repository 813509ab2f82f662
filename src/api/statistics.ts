import { question } from '#/core/answers/question'
import { optional, requestUrl } from '#/core/rest/requestUrl'

import type { Id, TeamIds } from './ids'

export interface PointsTableRow {
  teamID: number
  teamName: string
  logo_file_path?: string
  matches: number
  won: number
  lost: number
  tie: number
  noResult: number
  points: number
  netRunRate: number
}

export interface PointsTableGroup {
  groupName?: string
  teams?: { team: PointsTableRow }[]
}

/** A leader. `category` is also the leaderboard that he heads. */
export interface TopStatItem {
  type: 'Batting' | 'Bowling' | 'Feilding' | 'Rankings'
  category: string
  playerId: number
  playerName: string
  teamName?: string
  value: Id
  profilepic_file_path?: string
}

export interface RankedPlayer {
  playerID: number
  firstName: string
  lastName: string
  teamName?: string
  profilepic_file_path?: string
}

export interface PlayerRankingRow extends RankedPlayer {
  battingPoints: number
  bowlingPoints: number
  fieldingPoints: number
  otherPoints: number
  total: number
}

export interface BattingLeaderRow extends RankedPlayer {
  matches: number
  innings: number
  notOuts: number
  runsScored: number
  ballsFaced: number
  fours: number
  sixers: number
  fifties: number
  hundreds: number
  highestScore: number
}

export interface BowlingLeaderRow extends RankedPlayer {
  matches: number
  innings: number
  balls: number
  runs: number
  wickets: number
  dotBalls: number
  fourWickets: number
  fiveWickets: number
}

export interface FieldingLeaderRow extends RankedPlayer {
  totalMatches: number
  /** Those of the wicket-keeper among them. */
  catches: number
  wkcatches: number
  stumpings: number
  direct: number
  indirect: number
  runOuts: number
  indirectRunOuts: number
}

/** A player's figures by series type, of which each row is a sum. */
export interface PlayerStatsSummary {
  battingStats?: { matches: number; runsScored: number }[]
  bowlingStats?: { matches: number; wickets: number }[]
}

/** A figure as the service writes it. */
export type Figure = number | string | null

/** Figures by their names. Rows of a group also tell the year, the innings or the style that they are for. */
export type CareerRow = Record<string, Figure | undefined>

/** A player's figures in one type of series. */
export interface SeriesTypeStats {
  overAllStats?: CareerRow[]
  yearWiseStats?: CareerRow[]
  inningsWiseStats?: CareerRow[]
  /** A batter's, by the style of the bowlers he faced. */
  bowlingStylesStats?: CareerRow[]
  /** A bowler's, by the style of the batters he bowled to. */
  battingStylesStats?: CareerRow[]
}

/** A player's figures by the type of series, such as "Twenty20". */
export type CareerStats = Record<string, SeriesTypeStats>

// A series, or one team in it

export interface LeaderboardIds extends TeamIds {
  /** 1 counts the overs of the power plays alone. */
  powerplay?: 0 | 1
}

/** What is told of a series, or of one team in it. */
const seriesUrl =
  (path: string) =>
  ({ clubId, seriesId, teamId, powerplay }: LeaderboardIds) =>
    requestUrl(path, { clubId, seriesId, ...optional({ teamId, powerPlay: powerplay }) })

export const getPointsTableThunk = question<PointsTableGroup[], TeamIds>(
  'getPointsTableThunk',
  seriesUrl('/team/getPointsTable'),
)

export const getTopStatsThunk = question<TopStatItem[], TeamIds>('getTopStatsThunk', seriesUrl('/stats/getAllTopStats'))

export const getPlayerRankingsThunk = question<PlayerRankingRow[], TeamIds>(
  'getPlayerRankingsThunk',
  seriesUrl('/league/getPlayerRankings'),
)

export const getBattingStatsThunk = question<BattingLeaderRow[], LeaderboardIds>(
  'getBattingStatsThunk',
  seriesUrl('/stats/getBattingStats'),
)

export const getBowlingStatsThunk = question<BowlingLeaderRow[], LeaderboardIds>(
  'getBowlingStatsThunk',
  seriesUrl('/stats/getBowlingStats'),
)

export const getFeildingStatsThunk = question<FieldingLeaderRow[], LeaderboardIds>(
  'getFeildingStatsThunk',
  seriesUrl('/stats/getFeildingStats'),
)

// A player

interface Player {
  playerId: Id
}

export const getStatsThunk = question<PlayerStatsSummary, { playerId: Id }>('getStatsThunk', ({ playerId }) =>
  requestUrl('/player/getStats', { playerId }),
)

export const getPlayerBattingStatsThunk = question<CareerStats, Player>('getPlayerBattingStatsThunk', ({ playerId }) =>
  requestUrl('/player/getPlayerBattingStats', { playerId }),
)

export const getPlayerBowlingStatsThunk = question<CareerStats, Player>('getPlayerBowlingStatsThunk', ({ playerId }) =>
  requestUrl('/player/getPlayerBowlingStats', { playerId }),
)
