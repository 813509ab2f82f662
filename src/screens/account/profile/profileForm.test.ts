/*
 * Checks the way of a profile into the form and back out to the service.
 */
import type { UserDetails } from '#/api/people'

import { profileChanges, profileValues } from './profileForm'

/**
 * The name holds an HTML entity and the date is day first; they must come out as O'Brien and
 * 12-25-1990.
 */
const sam = { userId: 7, firstName: 'Sam', lastName: 'O&#39;Brien', dateOfBirth: '25/12/1990' } as UserDetails

test('an untouched form sends the profile in plain text, and nothing in place of what is not known', () => {
  const values = profileValues({ ...sam, gender: 'M' })
  expect(profileChanges(values)).toEqual({
    gender: 'M',
    lastName: "O'Brien",
    firstName: 'Sam',
    playingRole: '',
    dateOfBirth: '12-25-1990',
    battingStyle: '',
    bowlingStyle: '',
  })
})

// A day without its leading zero, a day that doesn't exist and a missing date all give null.
test.each(['5/12/1990', '31/02/1990', '', undefined])(
  'the date of birth "%s" has to be entered anew',
  (dateOfBirth) => {
    expect(profileValues({ ...sam, dateOfBirth }).dateOfBirth).toBeNull()
  },
)
