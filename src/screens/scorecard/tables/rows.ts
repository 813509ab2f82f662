import type { MatchInfo } from '#/api/matches'
import type { BattingRow, BowlingRow } from '#/api/scorecards'
import { calculateEconomy, calculateOverNumber, calculateStrikeRate } from '#/scoring/engine/arithmetic'

type Value = number | string | undefined

/** A player in the batting or bowling table of a match. */
export interface StatsTableRow {
  playerId: number
  name: string
  /** A path of the service. */
  logo?: string
  teamName?: string
  /** His figures, in the order of the columns. */
  details: Value[]
  /** How a batter is out. */
  outDetails?: string
  impactPlayerIn?: boolean
  impactPlayerOut?: boolean
}

/** The side of a player in a match. */
export function teamNameOfPlayer(playerId: number, info?: MatchInfo) {
  const isIn = (players: MatchInfo['team1Players']) =>
    players?.some(({ playerID }) => Number(playerID) === Number(playerId))
  if (isIn(info?.team1Players)) return info?.teamOneName
  return isIn(info?.team2Players) ? info?.teamTwoName : undefined
}

const playerOf = (row: BattingRow | BowlingRow, info?: MatchInfo) => ({
  playerId: row.playerID,
  name: `${row.firstName ?? ''} ${row.lastName ?? ''}`,
  logo: row.profilepic_file_path,
  teamName: teamNameOfPlayer(row.playerID, info),
  impactPlayerIn: Boolean(row.impactPlayerIn),
  impactPlayerOut: Boolean(row.impactPlayerOut),
})

export const battingRow = (row: BattingRow, info?: MatchInfo, outDetails = row.outStringNoLink): StatsTableRow => ({
  ...playerOf(row, info),
  details: [row.runsScored, row.ballsFaced, row.fours, row.sixers, calculateStrikeRate(row)],
  outDetails,
})

/** The overs are those of the feed, or made from the balls of the scorecard. */
export function bowlingRow(row: BowlingRow, info?: MatchInfo): StatsTableRow {
  const overs = row.overs ?? calculateOverNumber(row.balls, info?.seriesType)
  const economy = calculateEconomy({
    runsConceded: row.runs,
    oversBowled: overs,
    seriesType: info?.seriesType,
  })
  return {
    ...playerOf(row, info),
    details: [overs, row.maidens, row.runs, row.wickets, economy, row.wides, row.noBalls],
  }
}
