export type Id = number | string

/** A league as its page shows it. Paths are those of the service. */
export interface LeagueDetails {
  clubName: string
  location: string
  logoFilePath: string
  backGroundImagePath: string
  aboutClub: string
  currentSeries: string
  /** 1 when the user administers the league. */
  canApprovePlayers: 0 | 1
  canApproveProfileClaims: 0 | 1
  approvePlayersCount: number
  profileClaimsCount: number
}

export interface LeagueSocialData {
  /** The league's page in the social part of the service. */
  pageId?: Id
  /** 1 when the user follows the league. */
  following?: 0 | 1
  followersCount?: number
}

export interface SeriesInfo {
  name: string
  logoPath: string
  backGroundImagePath: string
  canChangeBGImage: 0 | 1
  seriesType: string
  startDate: string
  ballType: string
}

export interface TeamDetails {
  teamID: number
  teamName: string
  logo_file_path: string
  backGroundImagePath: string
  captainName: string
  viceCaptainName: string
  canUpdate: 0 | 1
  maxPlayersPerRoaster: number
}
