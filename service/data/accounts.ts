/*
 * Supplies the sample accounts, version settings and countries, built once when the module loads.
 * The accounts and countries come from small helpers, so that a row gives just what differs and
 * the helper adds what all entries share.
 */
import type { Country, VersionSetting } from '#/api/accounts'
import type { UserDetails } from '#/api/people'

/** A user's account; signing in takes the user name, the e-mail address or the phone number. */
export interface Account extends UserDetails {
  userName: string
  password: string
  countryCode: string
  backGroundImagePath?: string
}

const account = (
  userId: number,
  playerID: number,
  name: string,
  details: Pick<Account, 'userName' | 'password' | 'phone'>,
): Account => {
  // Only the first two words count; a third word of a name would be dropped.
  const [firstName = '', lastName = ''] = name.split(' ')
  // The e-mail address comes from the user name and the picture path from the name, so changing
  // either changes what is derived from it.
  return {
    userId,
    playerID,
    firstName,
    lastName,
    email: `${details.userName}@merrowfield.example`,
    countryCode: 'GBR',
    profileImagePath: `/documentsRep/profiles/${firstName}-${lastName}.svg`,
    dateOfBirth: '12/05/1990',
    gender: 'M',
    playingRole: 'Batter',
    battingStyle: 'Right Handed Batter',
    bowlingStyle: '',
    sportTypes: ['Cricket'],
    ...details,
  }
}

/**
 * The second number is the `playerID` of the same person in `allPlayers`, so both lists have to
 * agree: user 8 is player 101.
 */
export const accounts = [
  account(7, 700, 'Sam Field', { userName: 'sam', password: 'pass', phone: '7700900007' }),
  account(8, 101, 'Ann Archer', { userName: 'ann', password: 'pass', phone: '7700900008' }),
  account(9, 201, 'Eli East', { userName: 'eli', password: 'pass', phone: '7700900009' }),
  account(10, 900, 'Una Grant', { userName: 'una', password: 'pass', phone: '7700900010' }),
  account(11, 301, 'Arun Mehta', { userName: 'arun', password: 'pass', phone: '7700900011' }),
]

export const versionSettings: VersionSetting[] = [
  { name: 'QXAPI_APK_VERSION', value: '5.0.1', appUrl: '/store/android' },
  { name: 'QXAPI_IOS_VERSION', value: '5.0.1', appUrl: '/store/ios' },
]

const country = (code: string, name: string, mobileCode: string): Country => ({ code, name, mobileCode })

/**
 * Sorted by name and not by code, which is why LKA follows ZAF.
 */
export const countries = [
  country('AUS', 'Australia', '61'),
  country('BGD', 'Bangladesh', '880'),
  country('CAN', 'Canada', '1'),
  country('FIN', 'Finland', '358'),
  country('GBR', 'United Kingdom', '44'),
  country('IND', 'India', '91'),
  country('IRL', 'Ireland', '353'),
  country('NLD', 'Netherlands', '31'),
  country('NZL', 'New Zealand', '64'),
  country('PAK', 'Pakistan', '92'),
  country('ZAF', 'South Africa', '27'),
  country('LKA', 'Sri Lanka', '94'),
  country('ARE', 'United Arab Emirates', '971'),
  country('USA', 'United States', '1'),
]
