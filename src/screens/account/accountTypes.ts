/** A user as the account requests describe them. */
export interface UserDetails {
  userId: number
  playerID: number
  firstName: string
  lastName: string
  email: string
  phone: string
  profileImagePath: string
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
