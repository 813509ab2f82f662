import type { AvailabilityCode } from '#/screens/shared/availability'

/** One of the user's teams, as it plays in a series. Names may hold HTML entities. */
export interface MyTeam {
  teamID: number
  teamName: string
  logo_file_path?: string
  clubId: number
  clubName?: string
  seriesId?: number
  seriesName?: string
  sport?: string
}

export interface PlayerStatus {
  playerId: number
  fName?: string
  lName?: string
  /** Empty until the player has answered. */
  statusCode?: AvailabilityCode | ''
  /** He is among the players whom the captain has named. */
  playingXI?: boolean
}

export interface AvailabilityStatusData {
  fixturePlayerStatus?: PlayerStatus[]
  /** The user is the captain and names the players. */
  isCaptian?: boolean
  /** How many play; 11 unless it is said. */
  maximumPlayers?: number
}
