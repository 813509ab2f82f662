/** A user as the account requests describe them. */
export interface UserDetails {
  userId: number
  playerID: number
  firstName: string
  lastName: string
  email: string
  phone: string
  profileImagePath: string
  backGroundImagePath?: string
  /** DD/MM/YYYY */
  dateOfBirth?: string
  gender?: string
  playingRole?: string
  battingStyle?: string
  bowlingStyle?: string
  /** Whether an account owns the profile, nobody does yet, or somebody waits for the league's word. */
  claimStatus?: 'Verified' | 'unClaimedProfile' | 'pendingClaim'
  /** Name and picture may not be changed, because of these series. */
  playerProfileLocked?: boolean
  seriesLocked?: string
  sportTypes?: string[]
}

/** "1" or 1 for yes. */
type Flag = string | number

/** A profile's user as the signed-in user meets him. */
export interface UserSocialDetails {
  connectedCount: number
  followedByCount: number
  isFollowing: Flag
  isConnected: Flag
  /** The signed-in user has asked him; the answer is open. */
  isConnectRequested: Flag
  /** He has asked the signed-in user. */
  isConnectRequestedBy: Flag
}

/** A row of connections or followers. */
export interface SocialUserItem {
  userId: number
  firstName: string
  lastName: string
  profileImagePath?: string
  isFollowing: Flag
  isConnected: Flag
}

/** A player's figures by series type, of which each row is a sum. */
export interface PlayerStatsSummary {
  battingStats?: { matches: number; runsScored: number }[]
  bowlingStats?: { matches: number; wickets: number }[]
}

export interface Country {
  /** ISO 3166-1 alpha-3; phone numbers are sent with it. */
  code: string
  name: string
  /** The dialling code without "+". */
  mobileCode: string
}

/** A setting that the service publishes, such as the version that a platform's app should have. */
export interface VersionSetting {
  name: string
  value: string
  appUrl?: string
}

export interface UserProfileChanges {
  gender: string
  lastName: string
  firstName: string
  playingRole: string
  /** "MM-DD-YYYY" */
  dateOfBirth: string | null
  battingStyle: string
  bowlingStyle: string
}
