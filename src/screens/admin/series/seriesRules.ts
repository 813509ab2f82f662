import { array, boolean, object, string, type TestContext } from 'yup'

import { isBetween } from '#/scoring/engine/arithmetic/lists'
import { readDay } from '#/ui/form/dateTimes'

import { hasPowerPlays, type PowerPlaySection, type SeriesFormValues } from './seriesForm'

/** What is typed as a number; without one it compares with nothing. */
const numberOf = (text?: string) => (text?.trim() ? Number(text) : NaN)

const required = (name: string) => string().required(`${name} is required`)

/** The same is said of what is left out and of what is no number. */
const requiredNumber = (message: string) =>
  string()
    .required(message)
    .test('number', message, (text) => !Number.isNaN(numberOf(text)))

/** The service keeps no parts of a number here. */
export const wholeNumber = (name: string) =>
  requiredNumber(`${name} is required`).test('whole', `${name} must be an integer`, (text) =>
    Number.isInteger(Number(text)),
  )

const optionalNumber = string().test(
  'number',
  'Please enter a number',
  (text) => !text || !Number.isNaN(numberOf(text)),
)

/** The day on which a series starts. */
export const startDateRule = string()
  .required('Start Date is required')
  .test('day', 'Start Date must be a valid date', (text) => !text || Boolean(readDay(text)))

const hasOvers = ({ powerPlay, seriesType }: SeriesFormValues) => powerPlay && hasPowerPlays(seriesType)

const section = (maxOvers: number) =>
  object({
    from: wholeNumber('Start over')
      .test('first', 'Start over must be at least 1', (from) => !(numberOf(from) < 1))
      .test('last', 'Start over must not exceed Max Overs', (from) => !(numberOf(from) > maxOvers)),
    to: wholeNumber('End over')
      .test('order', 'End over must be greater than Start over', (to, { parent }) => {
        return !(numberOf(to) <= numberOf((parent as PowerPlaySection).from))
      })
      .test('last', 'End over must not exceed Max Overs', (to) => !(numberOf(to) > maxOvers)),
  })

/** The first thing that is wrong between the power plays. Each is compared with the one before it. */
function checkPowerPlays(_: unknown, { parent, createError }: TestContext) {
  const values = parent as SeriesFormValues
  const { powerPlaySections = [], maxOvers } = values
  if (!hasOvers(values)) return true
  if (!powerPlaySections.length) return createError({ message: 'Add a power play, or switch power plays off' })
  for (const [index, { from, to }] of powerPlaySections.entries()) {
    // The list has no place for a message of its own: it shows at the switch.
    if ([from, to].some((over) => numberOf(over) > numberOf(maxOvers))) {
      return createError({ message: `Cannot be beyond max. overs per innings (${maxOvers})` })
    }
    const before = powerPlaySections[index - 1]
    const isInside = (over: string) =>
      isBetween({ num: numberOf(over), lower: numberOf(before?.from), upper: numberOf(before?.to) })
    const end = isInside(from) ? 'from' : isInside(to) && 'to'
    if (end) {
      return createError({ path: `powerPlaySections.${index}.${end}`, message: 'Power plays cannot overlap' })
    }
  }
  return true
}

const ofPairCricket = optionalNumber.when('seriesType', {
  is: 'Pair Cricket',
  otherwise: () => string(),
})

/** Only what the form shows is checked. */
export const seriesRules = (type: 'standard' | 'advanced' | 'division') =>
  object({
    ...(type !== 'advanced' && { name: required('Series Name'), startDate: startDateRule }),
    seriesType: required('Series Type'),
    maxOvers: wholeNumber('Max Overs').test('least', 'Max Overs must be at least 1', (text) => !(numberOf(text) < 1)),
    pairOvers: ofPairCricket,
    startScore: ofPairCricket,
    teamRunsLost: ofPairCricket,
    teamRunsGain: ofPairCricket,
    powerPlay: boolean().test('powerPlays', checkPowerPlays),
    powerPlaySections: array().when(
      ['powerPlay', 'seriesType', 'maxOvers'],
      ([powerPlay, seriesType, maxOvers], list) =>
        hasOvers({ powerPlay, seriesType } as SeriesFormValues) ? list.of(section(numberOf(maxOvers))) : list,
    ),
    groups: required('Groups'),
    ballType: required('Ball Type'),
    maximumPlayers: wholeNumber('Maximum Players'),
    sqaudSize: required('SqaudSize'),
    teamLimit: string().when('sqaudSize', { is: '2', then: () => wholeNumber('TeamLimit') }),
    winPoints: wholeNumber('WinPoints'),
    lostPoints: wholeNumber('LostPoints'),
    abandonedPoints: wholeNumber('AbandonedPoints'),
    tiePoints: wholeNumber('TiePoints'),
    bonusPoints: wholeNumber('BonusPoints'),
  })
