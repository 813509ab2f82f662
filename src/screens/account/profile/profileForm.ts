import type { UserDetails, UserProfileChanges } from '#/api/people'
import { formatDate, parseDate } from '#/core/dates'
import { decodeEntities } from '#/core/decodeEntities'
import type { TextKey } from '#/i18n'
import { dayText } from '#/ui/form/dateTimes'

/** What the form holds. The date is a day, as the date field keeps it. */
export type ProfileValues = UserProfileChanges

/** The value that the service knows, with the text that is shown for it. */
type Choices = readonly (readonly [value: string, text: TextKey])[]

export const genderData: Choices = [
  ['M', 'MALE'],
  ['F', 'FEMALE'],
]
export const playingRoleData: Choices = [
  ['Batter', 'BATTER'],
  ['Bowler', 'BOWLER'],
  ['All Rounder', 'ALL_ROUNDER'],
  ['Wicket Keeper', 'WICKET_KEEPER'],
]
export const battingStyleData: Choices = [
  ['Right Handed Batter', 'RIGHT_HANDED_BATTER'],
  ['Left Handed Batter', 'LEFT_HANDED_BATTER'],
]
export const bowlingStyleData: Choices = [
  ['Right Arm Medium', 'RIGHT_ARM_MEDIUM'],
  ['Right Arm Fast', 'RIGHT_ARM_FAST'],
  ['Right Arm Off Spin', 'RIGHT_ARM_OFF_SPIN'],
  ['Right Arm Leg Spin', 'RIGHT_ARM_LEG_SPIN'],
  ['Left Arm Medium', 'LEFT_ARM_MEDIUM'],
  ['Left Arm Fast', 'LEFT_ARM_FAST'],
  ['Left Arm Off Spin', 'LEFT_ARM_OFF_SPIN'],
  ['Left Arm Leg Spin', 'LEFT_ARM_LEG_SPIN'],
]

export function profileValues(user: UserDetails): ProfileValues {
  const birthday = parseDate(user.dateOfBirth, 'DD/MM/YYYY')
  return {
    gender: user.gender ?? '',
    lastName: decodeEntities(user.lastName),
    firstName: decodeEntities(user.firstName),
    playingRole: user.playingRole ?? '',
    dateOfBirth: birthday ? dayText(birthday) : null,
    battingStyle: user.battingStyle ?? '',
    bowlingStyle: user.bowlingStyle ?? '',
  }
}

/** The form's values as the service takes them and, with the other form of date, as it hands them out. */
export const profileChanges = (values: ProfileValues, dateForm = 'MM-DD-YYYY'): UserProfileChanges => ({
  ...values,
  dateOfBirth: values.dateOfBirth && formatDate({ dateString: values.dateOfBirth, format: dateForm }),
})
