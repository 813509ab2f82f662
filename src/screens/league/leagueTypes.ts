import type { MatchListItem, FixtureListItem } from '#/screens/shared/matchTypes'

export type Id = number | string

/** A league of a list of leagues. Links know only its id. */
export interface LeagueListItem {
  clubId: Id
  clubName?: string
  logo_file_path?: string
  location?: string
  /** "Playing", "Following", or the app's own "Recent". */
  role?: string
  sport?: string
  status?: string
  isAcademy?: number
  allowPlayerCustomId?: number
}

/** A league as its page shows it. Paths are those of the service. */
export interface LeagueDetails {
  clubName: string
  location: string
  logoFilePath: string
  backGroundImagePath: string
  aboutClub: string
  /** The name of one of its series. */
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
  /** 1 when the user follows the league. The social part of the service writes numbers as texts too. */
  following?: Id
  followersCount?: Id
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
  teamCode?: string
  teamDescription?: string
  logo_file_path: string
  backGroundImagePath: string
  captainName: string
  viceCaptainName: string
  canUpdate: 0 | 1
  maxPlayersPerRoaster: number
}

export interface TeamPlayer {
  playerID: number
  firstName: string
  lastName: string
  playingRole?: string
  jerseyNumber?: string | number
  profilepic_file_path?: string
}

export interface TeamPlayersList {
  teamPlayers?: TeamPlayer[]
  canAddPlayer?: number | boolean
  canRemovePlayer?: number | boolean
}

/** What joins a team: players of the league by their ids, and new ones. */
export interface AddTeamPlayersPayload {
  teamId: Id
  clubId: Id
  leagueId: Id
  playerIds: number[]
  newPlayers: { tempId: number; fName: string; lName: string; email: string; customPlayerId?: string }[]
}

/** A player who waits until the league lets him in. */
export interface UnapprovedPlayer {
  playerID: number
  fullName: string
  profilepic_file_path?: string
  /** The series that he wants to play in. */
  latestLeagueName?: string
  teamName?: string
  dateOfBirth?: string
  playingRole?: string
  battingStyle?: string
  bowlingStyle?: string
  createDate?: string
  contactNo?: string
  email?: string
}

/** Somebody who says that a player's profile is his. */
export interface ProfileClaim {
  playerId: number
  playerName: string
  profilepic_file_path?: string
  email?: string
  createdDate?: string
}

export interface NewsItem {
  title: string
  /** MM/DD/YYYY */
  date: string
  /** A full address. */
  image?: string
  videoUrl?: string
  /** HTML or plain text. */
  news?: string
  newsLink?: string
}

export interface ArticleItem {
  articleId: Id
  title: string
  date: string
  image?: string
  article?: string
}

export interface SponsorItem {
  title?: string
  imagePath?: string
  link?: string
}

export interface AlbumItem {
  albumId: number
  name: string
  albumDate?: string
  noOfPhotos?: number
  coverPhoto?: { imagePath?: string }
}

export interface AlbumPhoto {
  photoId: number
  description?: string
  imagePath?: string
  /** The page of a video; empty for a photo. */
  videoLink?: string
}

export interface LeagueDocument {
  name: string
  description?: string
  url: string
  /** YYYY/MM/DD */
  date?: string
  /** In kilobytes. */
  size?: number
}

/** A series, or a division of one. */
export interface SeriesListItem {
  seriesID: number
  seriesName: string
  parentSeriesId?: number
  parentSeriesName?: string
  year?: Id
  seriesType?: string
  logo_file_path?: string
  canUpdate?: number | boolean
  canDelete?: number | boolean
}

export interface SeriesList {
  seriesList?: SeriesListItem[]
  /** 1 when the user may. */
  canCreate?: number
}

export interface TeamListItem {
  teamID: number
  teamName: string
  logo_file_path?: string
  captainName?: string
  viceCaptainName?: string
  canUpdate?: number | boolean
  canDelete?: number | boolean
}

export interface TeamGroup {
  groupName?: string
  groupId?: Id
  teams?: TeamListItem[]
}

export interface TeamsList {
  teamsList?: TeamGroup[]
  canCreate?: number
}

export interface SchedulesList {
  fixtureList?: FixtureListItem[]
  canCreate?: number
}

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

/** Totals of a series, by what is counted. */
export type SeriesNumbers = Record<string, Id | undefined>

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

export type { FixtureListItem, MatchListItem }
