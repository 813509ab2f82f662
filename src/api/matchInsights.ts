import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'

import type { Id, MatchIds } from './ids'
import { ofMatch } from './matches'

export type RunKind = 'singles' | 'doubles' | 'threes' | 'fours' | 'fives' | 'sixers' | 'extras'

export type ExtrasKind = 'byes' | 'lbyes' | 'wides' | 'noballs'

/** What two batters made together. */
export interface PartnershipEntry {
  player1Name?: string
  player1Runs?: number
  player1Balls?: number
  player2Name?: string
  player2Runs?: number
  player2Balls?: number
  total?: number
}

export interface OverFigures {
  over?: number
  runs?: number
  /** After it. */
  totalRuns?: number
  wickets?: number
}

interface Teams<Data> {
  team1?: Data
  team2?: Data
}

/** The figures behind the charts of a match. Team one batted first. */
export interface ChartDataSets {
  team1Name?: string
  team2Name?: string
  team1TotalRuns?: number
  team1TotalWickets?: number
  team2TotalRuns?: number
  team2TotalWickets?: number
  /** How many have been played. */
  overs?: number
  typeOfRuns?: Teams<Partial<Record<RunKind, number>>>
  /** After each over. */
  team1RRChartData?: (number | null)[]
  team2RRChartData?: (number | null)[]
  overAndWorm?: Teams<OverFigures[]>
  extras?: Teams<Partial<Record<ExtrasKind, number>>>
  partnershipResponse?: {
    team1Name?: string
    team2Name?: string
    team1Partnership?: PartnershipEntry[]
    team2Partnership?: PartnershipEntry[]
  }
}

// The match

export const getChartDataSetsThunk = ofMatch<ChartDataSets>('getChartDataSetsThunk', '/scoreCard/getChartDataSets')

/** How the wickets of both sides fell, by the code of the dismissal. */
export const getOutTypesBreakdownThunk = ofMatch<Record<string, number[]>>(
  'getOutTypesBreakdownThunk',
  '/insights/match/bowling',
  { insight: 'outTypesBreakdown' },
)

/** How often each ball of an over goes to the boundary, a list for each side. */
export const getBoundryPercentagePerBallThunk = ofMatch<Record<string, number[]>>(
  'getBoundryPercentagePerBallThunk',
  '/insights/match/batting',
  { insight: 'boundryPercentagePerBall' },
)

// A player in it

export type PlayerType = 'batter' | 'bowler'

interface PlayerInMatch extends MatchIds {
  playerId: Id
  playerType: PlayerType
}

const ofPlayer = <Data>(name: string, insights: Record<PlayerType, string>) =>
  question<Data, PlayerInMatch>(name, ({ clubId, matchId, playerId, playerType }) =>
    requestUrl(`/insights/match/${playerType === 'batter' ? 'batting' : 'bowling'}`, {
      clubId,
      matchId,
      playerId,
      insight: insights[playerType],
    }),
  )

/** The runs off each ball: as numbers of a batter, as `values1` of a bowler. */
export const getBallByBallProgressionThunk = ofPlayer<(number | { values1?: number } | null)[]>(
  'getBallByBallProgressionThunk',
  { batter: 'ballByBall', bowler: 'ballByBall' },
)

export const getDotBallPercentageThunk = ofPlayer<number[]>('getDotBallPercentageThunk', {
  batter: 'dotballPercentagePerBall',
  bowler: 'dotballPercentagePerBall',
})

export const getBoundaryBallPercentageThunk = ofPlayer<number[]>('getBoundaryBallPercentageThunk', {
  batter: 'boundryPercentagePerBall',
  bowler: 'boundaryPercentagePerBall',
})

/** How many balls brought a batter so many runs, by the runs. */
export const getRunsBreakdownThunk = question<Record<string, number>, MatchIds & { playerId: Id }>(
  'getRunsBreakdownThunk',
  ({ clubId, matchId, playerId }) =>
    requestUrl('/insights/match/batting', { clubId, matchId, playerId, insight: 'runsbreakdown' }),
)
