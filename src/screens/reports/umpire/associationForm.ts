/*
 * Describes the association's questionnaire: its questions, its checks, its layout and the way to
 * and from the stored record. The lists of names at the top drive the rest, since the types, the
 * schema, the sections and fromRecord are all built from them. A record passes through fromRecord
 * into text fields, is shown by sections, and goes back through toRecord with its times and team
 * marks converted.
 */
import { array, object, string } from 'yup'

import type { AssociationMatchReport, Stored } from '#/api/reports'
import type { Translate } from '#/i18n'
import type { FormConfigEntry } from '#/ui/form/formConfig'

import {
  card,
  choiceOf,
  fieldTime,
  membersOf,
  numbered,
  numbersUpTo,
  type ReportForm,
  reportTime,
  textOf,
} from '../reportForm'
import { documents, matchSections } from './matchSections'

/**
 * Pairs of a record member and the translation key of its question. The literal types kept by "as
 * const" give the form its field names, so a pair added here also reaches the choices, the schema
 * and fromRecord.
 */
const tossAndField = [
  ['asses', 'KTL_QUESTION1'],
  ['asses1', 'KTL_QUESTION2'],
  ['asses2', 'KTL_QUESTION3'],
  ['asses3', 'KTL_QUESTION4'],
  ['asses4', 'KTL_QUESTION5'],
  ['asses5', 'KTL_QUESTION6'],
  ['asses6', 'KTL_QUESTION7'],
  ['asses7', 'KTL_QUESTION8'],
  ['asses8', 'KTL_QUESTION9'],
] as const
const spiritOfCricket = [
  ['asses10', 'KTL_QUESTION11'],
  ['asses11', 'KTL_QUESTION12'],
] as const
type Question = (typeof tossAndField | typeof spiritOfCricket)[number]

/** What is chosen: yes or no, and how well the two teams behaved. */
const choices = [...[...tossAndField, ...spiritOfCricket].map(([name]) => name), 'asses12', 'asses13'] as const

/**
 * Kept apart from the choices because times are converted in both directions, by fieldTime on the
 * way in and reportTime on the way out.
 */
const times = ['startTime1', 'endTime1', 'startTime2', 'endTime2'] as const

const innings = [1, 2] as const
/**
 * The number ends the field's name: place 4 of the second innings is innings2Asses4. Moving a
 * label to another number would therefore show it over another stored answer.
 */
const overRates = [
  [1, 'MINUTES_ELAPSED'],
  [2, 'MINUTES_LOST'],
  [3, 'MINUTES_ALLOWED'],
  [4, 'NET_TIME'],
  [5, 'OVERS_BOWLED_ROUNDED'],
  [6, 'OVER_RATE_PER_HOUR'],
  [7, 'OVER_RATE_OFFENDING_TIME'],
] as const

/**
 * Three free texts and seven over-rate answers for each of two innings, 17 names in all.
 */
const texts = [
  ...(['offence', 'otherOffence', 'anyOtherComments'] as const),
  ...innings.flatMap((number) => overRates.map(([place]) => `innings${number}Asses${place}` as const)),
]

/** The form's fields have the names of the record's members. */
type AssociationValues = Record<(typeof choices | typeof times | typeof texts)[number], string> & {
  /** Asked no more. */
  asses9: Stored
  docLinks: string[]
}
type Entry = FormConfigEntry<AssociationValues>

/**
 * For yup a required string must also not be empty, so a field left at '' fails.
 */
const required = string().required('Required')

/**
 * Wants the choices, the four times and the first over-rate answer of each innings. The other
 * texts may stay empty, and asses9 is not checked because no section shows it.
 */
const schema = object({
  ...Object.fromEntries([...choices, ...times].map((name) => [name, required])),
  innings1Asses1: required,
  innings2Asses1: required,
  docLinks: array(string()),
})

const YesOrNoOptions = numbered(['Yes', 'No'])

const yesOrNo = (questions: readonly Question[], t: Translate) =>
  questions.map(([identifier, question]): Entry => ({
    type: 'radio',
    identifier,
    label: t(question),
    options: YesOrNoOptions,
    setDefaultValue: false,
  }))

/**
 * Start and end share one row, followed by the seven over-rate answers. Only place 1 is marked as
 * required, which has to agree with innings1Asses1 and innings2Asses1 in the schema; place 7 gets
 * a larger text box.
 */
const getOverRatings = (number: (typeof innings)[number], t: Translate): Entry => ({
  renderType: 'section',
  renderTypeTitle: number === 1 ? '1st Innings' : '2nd Innings',
  innerConfig: [
    {
      renderType: 'innerSection',
      innerSectionTitle: 'Innings',
      innerConfig: [
        [
          { type: 'timePicker', identifier: `startTime${number}`, label: t('START_TIME') },
          { type: 'timePicker', identifier: `endTime${number}`, label: t('END_TIME') },
        ],
      ],
    },
    ...overRates.map(([place, label]): Entry => ({
      type: place === 7 ? 'textarea' : 'textInput',
      identifier: `innings${number}Asses${place}`,
      label: t(label),
      required: place === 1,
    })),
  ],
})

/** A card with one section in it. */
const explained = (title: string, description: string, innerConfig: Entry[]) =>
  card(title, [{ renderType: 'section', renderTypeDescription: description, innerConfig }])

/** The questionnaire of the association. */
export const associationForm: ReportForm<AssociationMatchReport, AssociationValues> = {
  schema,
  // The match's own cards come first and are left out when there is no record yet.
  sections: ({ match, t }) => [
    ...matchSections(match.record, t),
    explained(t('TOSS_FIELD_REPORT'), t('TOSS_REPORT_COMMENTS'), yesOrNo(tossAndField, t)),
    explained(t('SPIRIT_OF_CRICKET'), t('SPIRIT_OF_CRICKET_COMMENTS'), yesOrNo(spiritOfCricket, t)),
    explained(t('OVERALL_TEAM_BEHAVIOUR'), t('SPIRIT_OF_CRICKET_COMMENTS'), [
      { type: 'selectModal', identifier: 'asses12', label: t('HOME_TEAM'), options: numbersUpTo(10) },
      { type: 'selectModal', identifier: 'asses13', label: t('AWAY_TEAM'), options: numbersUpTo(10) },
      { type: 'textarea', identifier: 'offence', label: t('PLAYERS_OFFENDED'), required: false },
      { type: 'textarea', identifier: 'otherOffence', label: t('OTHER_OFFENCES'), required: false },
    ]),
    card(
      t('OVER_RATINGS'),
      innings.map((number) => getOverRatings(number, t)),
    ),
    card(t('ANY_OTHER_COMMENTS'), [
      { type: 'textarea', identifier: 'anyOtherComments', label: t('ANY_OTHER_COMMENTS'), required: false },
    ]),
    documents(t),
  ],
  // Members are picked by name, so whatever else the record holds, such as a venue, never enters
  // the form and is not sent back. The old asses9 is carried along unchanged, with '' in place of
  // null.
  fromRecord: (record) => ({
    ...membersOf(choices, record, choiceOf),
    ...membersOf(times, record, fieldTime),
    ...membersOf(texts, record, textOf),
    asses9: record?.asses9 ?? '',
    docLinks: record?.docLinks?.map(textOf) ?? [],
  }),
  // The conversions have to follow the spread, or the raw form values would overwrite them. The
  // two team marks go out as numbers, '10' as 10; an empty mark would become 0, which is why the
  // schema's demand for both matters.
  toRecord: (values, { matchId }) => ({
    ...values,
    matchId,
    asses12: Number(values.asses12),
    asses13: Number(values.asses13),
    startTime1: reportTime(values.startTime1),
    endTime1: reportTime(values.endTime1),
    startTime2: reportTime(values.startTime2),
    endTime2: reportTime(values.endTime2),
  }),
}
