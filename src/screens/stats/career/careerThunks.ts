import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import type { Id } from '#/screens/league/leagueTypes'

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

interface Player {
  playerId: Id
}

export const getPlayerBattingStatsThunk = question<CareerStats, Player>('getPlayerBattingStatsThunk', ({ playerId }) =>
  requestUrl('/player/getPlayerBattingStats', { playerId }),
)

export const getPlayerBowlingStatsThunk = question<CareerStats, Player>('getPlayerBowlingStatsThunk', ({ playerId }) =>
  requestUrl('/player/getPlayerBowlingStats', { playerId }),
)
