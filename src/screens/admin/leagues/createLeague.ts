/*
 * Holds what the league form needs: its starting values, its rules, its fields and the step from
 * values to request body. The keys of LeagueFormValues tie these together, so a renamed key has to
 * change in all of them.
 */
import { object, string } from 'yup'

import type { Country } from '#/api/accounts'
import type { LeagueCreateBody } from '#/api/leagues'
import type { UserDetails } from '#/api/people'
import type { Translate } from '#/i18n'
import { emailKeys } from '#/ui/controls/inputs/TextInput'
import type { FormConfigEntry } from '#/ui/form/formConfig'

export interface LeagueFormValues {
  leagueName: string
  sport: string
  email: string
  city: string
  state: string
  country: string
  phoneNumber: string
  /**
   * Stays text while it is edited and becomes a number only in the request body.
   */
  noOfTeams: string
}

/** The user's own details are a start. */
export const leagueFormValues = (user?: UserDetails): LeagueFormValues => ({
  leagueName: '',
  sport: user?.sportTypes?.[0] ?? '',
  email: user?.email ?? '',
  city: '',
  state: '',
  country: '',
  phoneNumber: user?.phone ?? '',
  noOfTeams: '',
})

/**
 * Expects values that have passed leagueRules. An empty number of teams would otherwise be sent as
 * 0, since Number('') is 0.
 */
export const leagueCreateBody = (values: LeagueFormValues): LeagueCreateBody => ({
  name: values.leagueName,
  sport: values.sport,
  email: values.email,
  city: values.city,
  state: values.state,
  country: values.country,
  phone: values.phoneNumber,
  estimatedCount: Number(values.noOfTeams),
})

/**
 * In yup, required on a string turns down the empty text as well as a missing one, so the empty
 * starting values don't pass.
 */
const required = (name: string) => string().required(`${name} is required`)

/**
 * The test on the number of teams turns blank text into NaN on purpose, as Number would read it as
 * 0. So '12' and ' 12 ' pass, while '  ' and 'abc' fail.
 */
export const leagueRules = object({
  leagueName: required('League Name'),
  sport: required('Sport'),
  email: required('Email'),
  city: required('City'),
  state: required('State'),
  country: required('Country'),
  phoneNumber: required('Phone Number'),
  noOfTeams: required('No of Teams').test(
    'number',
    'No of Teams must be a number',
    (text) => !isNaN(Number(text?.trim() || NaN)),
  ),
})

/**
 * Id and value are the same text. CreateLeagueScreen compares the chosen sport with 'Cricket', so
 * that entry can't be reworded here alone.
 */
const SportsData = ['Cricket', 'Football/Soccer', 'Badminton', 'Kabaddi', 'Kho-Kho', 'Volleyball'].map((sport) => ({
  id: sport,
  value: sport,
}))

export const leagueFields = (countries: Country[], t: Translate): FormConfigEntry<LeagueFormValues>[] => [
  { type: 'textInput', identifier: 'leagueName', label: t('ENTER_LEAGUE_NAME') },
  { type: 'selectModal', identifier: 'sport', label: t('SPORT'), options: SportsData },
  { type: 'textInput', identifier: 'email', label: t('ENTER_EMAIL'), fieldProps: emailKeys },
  { type: 'textInput', identifier: 'city', label: t('ENTER_CITY') },
  { type: 'textInput', identifier: 'state', label: t('ENTER_STATE') },
  {
    type: 'selectModal',
    identifier: 'country',
    label: t('COUNTRY'),
    options: countries.map(({ code, name }) => ({ id: code, value: name })),
  },
  { type: 'textInput', identifier: 'phoneNumber', label: t('ENTER_PHONE_NUMBER') },
  { type: 'textInput', identifier: 'noOfTeams', label: t('NO_OF_TEAMS') },
]
