import { question } from '#/core/answers/question'
import { optional, requestUrl } from '#/core/rest/requestUrl'

import type { Id } from './ids'

/** How a player gets runs and wickets, in all his matches or in some of them. */

/** A ball that he hit, or that was hit off his bowling. */
export interface WagonWheelShot {
  /** As the scorer's app writes it. */
  direction?: string
  runsScored?: number
  bowlerBowlingStyle?: string
  battingStyle?: string
}

export interface MatchWiseStats {
  battingStats?: { matchDate: string; runs?: number }[]
  bowlingStats?: { matchDate: string; wickets?: number }[]
}

/** In how many matches he took so many wickets. */
export type WicketHauls = Partial<
  Record<
    'zeroWicketHaul' | 'oneWicketHaul' | 'twoWicketHauls' | 'threeWicketHauls' | 'fourWicketHauls' | 'fiveWicketHauls',
    number
  >
> & { playerId?: Id }

/** How often, by what is counted. */
export type Counts = Record<string, number>

/** The strokes of one worth. */
export interface RunsBreakdownRow {
  runs: number
  /** The runs that came from them. */
  total: number
  noOfTimes: number
}

/** The first of each list is for the batter at position 1. */
export interface BattingPositions {
  innings?: number[]
  runs?: number[]
  averages?: number[]
  strikeRates?: number[]
}

/** What a bowler did in some overs of the innings, such as "7-15". */
export interface BowlingPhase {
  overs: string
  noOfOvers: number
  runs: number
  wickets: number
  extras: number
  economy: number
}

/** What came of the balls of one place in the over. `ball` is "Ball 1" and so on. */
export interface BallExtras {
  ball: string
  noOfNoBalls: number
  noOfWides: number
}

export interface BallWicketsAndBoundaries {
  ball: string
  noOfBoundaries: number
  noOfWickets: number
}

/** What is missing limits nothing. */
export interface InsightFilter {
  seriesType?: string
  innings?: Id
  year?: Id
}

export interface AskedPlayer extends InsightFilter {
  playerId: Id
  /** Said where the shots and the hauls are asked for. */
  clubId?: Id
}

const playerQuestion = <Data>(name: string, path: string, insight?: string) =>
  question<Data, AskedPlayer>(name, ({ playerId, clubId, seriesType, innings, year }) =>
    requestUrl(path, { playerId, insight, ...optional({ clubId, seriesType, innings, year }) }),
  )

export const getPlayerActiveYearsThunk = playerQuestion<Id[]>(
  'getPlayerActiveYearsThunk',
  '/player/getPlayerActiveYears',
)

// Shots and matches

export const getPlayerBattingWagonWheelThunk = playerQuestion<WagonWheelShot[]>(
  'getPlayerBattingWagonWheelThunk',
  '/player/playerBattingWagonWheel',
)

export const getPlayerBowlingWagonWheelThunk = playerQuestion<WagonWheelShot[]>(
  'getPlayerBowlingWagonWheelThunk',
  '/player/playerBowlingWagonWheel',
)

export const getAllMatchWiseStatsThunk = playerQuestion<MatchWiseStats>(
  'getAllMatchWiseStatsThunk',
  '/player/getAllMatchWiseStats',
)

export const getPlayerWicketHaulsThunk = playerQuestion<WicketHauls>(
  'getPlayerWicketHaulsThunk',
  '/player/playerWicketHauls',
)

// Insights

const batting = '/insights/player/batting'
const bowling = '/insights/player/bowling'

export const getBattingOutTypesThunk = playerQuestion<Counts>('getBattingOutTypesThunk', batting, 'outtypes')

export const getBatsmanOutVSBallsThunk = playerQuestion<Counts>(
  'getBatsmanOutVSBallsThunk',
  batting,
  'batsmanOutVSBalls',
)

export const getBatsmanOutBetweenRunsThunk = playerQuestion<Counts>(
  'getBatsmanOutBetweenRunsThunk',
  batting,
  'batsmanOutBetweenRuns',
)

export const getBattingPositionThunk = playerQuestion<BattingPositions>(
  'getBattingPositionThunk',
  batting,
  'battingPosition',
)

export const getBatsmanRunsBreakDownThunk = playerQuestion<RunsBreakdownRow[]>(
  'getBatsmanRunsBreakDownThunk',
  batting,
  'batsmanRunsBreakDown',
)

export const getBowlingOutTypesThunk = playerQuestion<Counts>('getBowlingOutTypesThunk', bowling, 'outtypes')

export const getBowlerRunsBreakDownThunk = playerQuestion<RunsBreakdownRow[]>(
  'getBowlerRunsBreakDownThunk',
  bowling,
  'bowlerRunsBreakDown',
)

export const getBowlerPerformVSDiffPhasesThunk = playerQuestion<BowlingPhase[]>(
  'getBowlerPerformVSDiffPhasesThunk',
  bowling,
  'bowlerPerformVSDiffPhases',
)

/** The wickets by the position of the batter. */
export const getBowlerBattingPositionVSWicketsThunk = playerQuestion<number[] | Counts>(
  'getBowlerBattingPositionVSWicketsThunk',
  bowling,
  'bowlerBattingPositionVSWickets',
)

export const getbowlerExtrasAnalysisThunk = playerQuestion<Counts>(
  'getbowlerExtrasAnalysisThunk',
  bowling,
  'bowlerExtrasAnalysis',
)

export const getBowlerBallByBallExtrasThunk = playerQuestion<BallExtras[]>(
  'getBowlerBallByBallExtrasThunk',
  bowling,
  'bowlerBallByBallExtras',
)

export const getBowlerBallByBallWicketsBoundaryThunk = playerQuestion<BallWicketsAndBoundaries[]>(
  'getBowlerBallByBallWicketsBoundaryThunk',
  bowling,
  'bowlerBallByBallWicketsBoundary',
)
