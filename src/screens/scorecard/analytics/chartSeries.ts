import { filterNumbers } from '#/core/format'
import type { ChartPoint } from '#/ui/charts/points'

type RunKind = 'singles' | 'doubles' | 'threes' | 'fours' | 'fives' | 'sixers' | 'extras'
export type ExtrasKind = 'byes' | 'lbyes' | 'wides' | 'noballs'

interface Teams<Data> {
  team1?: Data
  team2?: Data
}

interface OverFigures {
  over?: number
  runs?: number
  /** After it. */
  totalRuns?: number
  wickets?: number
}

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

export interface TeamSeries {
  team1Data: ChartPoint[]
  team2Data: ChartPoint[]
}

export interface ChartSeries {
  typesOfRunsChartData: TeamSeries
  runRateChartData: TeamSeries
  wormChartData: TeamSeries
  overByOverChartData: TeamSeries
}

const forTeams = <Data>(one: Data, two: Data, series: (data: Data) => ChartPoint[]): TeamSeries => ({
  team1Data: series(one),
  team2Data: series(two),
})

/** Lines begin where the innings does. */
const fromZero = (points: ChartPoint[]) => (points.length ? [{ x: 0, y: 0 }, ...points] : [])

const runKinds: [label: string, kind: RunKind][] = [
  ['Extras', 'extras'],
  ['6s', 'sixers'],
  ['5s', 'fives'],
  ['4s', 'fours'],
  ['3s', 'threes'],
  ['2s', 'doubles'],
  ['1s', 'singles'],
]

/** The series that a reply brings. One that it says nothing about is missing, and stays as it was. */
export function chartSeries(data: ChartDataSets): Partial<ChartSeries> {
  const { typeOfRuns, overs, team1RRChartData, team2RRChartData, overAndWorm } = data
  return {
    typesOfRunsChartData: forTeams(typeOfRuns?.team1, typeOfRuns?.team2, (runs) =>
      runs ? runKinds.map(([x, kind]) => ({ x, y: runs[kind] ?? 0 })) : [],
    ),
    ...(overs && {
      runRateChartData: forTeams(team1RRChartData, team2RRChartData, (rates) =>
        fromZero(filterNumbers(rates).map((y, index) => ({ x: index + 1, y }))),
      ),
    }),
    ...(overAndWorm && {
      wormChartData: forTeams(overAndWorm.team1 ?? [], overAndWorm.team2 ?? [], (overs) =>
        fromZero(overs.map(({ over = 0, totalRuns = 0 }) => ({ x: over, y: totalRuns }))),
      ),
    }),
    overByOverChartData: forTeams(overAndWorm?.team1 ?? [], overAndWorm?.team2 ?? [], (overs) =>
      fromZero(
        overs.map(({ over, runs, wickets }) => ({
          x: over ? String(over) : 0,
          y: runs ?? 0,
          extra: wickets ? `${wickets}w` : '',
        })),
      ),
    ),
  }
}

/** Every how many overs one is named, so that the names have room. */
export function labelInterval({ overAndWorm }: ChartDataSets) {
  const overs = Math.max(overAndWorm?.team1?.length ?? 0, overAndWorm?.team2?.length ?? 0)
  return overs > 20 ? Math.floor(overs / 10) : 1
}
