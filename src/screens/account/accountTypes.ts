/** A user as the account requests describe them. */
export interface UserDetails {
  userId: number
  playerID: number
  firstName: string
  lastName: string
  email: string
  phone: string
  profileImagePath: string
  /** "DD/MM/YYYY" */
  dateOfBirth?: string
  gender?: string
  playingRole?: string
  battingStyle?: string
  bowlingStyle?: string
  /** The name and the picture may not be changed, for the sake of these series. */
  playerProfileLocked?: boolean
  seriesLocked?: string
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
