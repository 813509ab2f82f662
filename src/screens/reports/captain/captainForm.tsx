/*
 * Builds the captain's report as a form: its cards, its validation and the conversion between the
 * stored record and the form's values. The lists of umpires and questions at the top generate the
 * field names, and the rules, the cards and the reading of a record rely on those same names, so
 * they must agree. Stored choices and times become texts in fromRecord; toRecord turns the arrival
 * times back and lays the values over the loaded record. One flag, isAssociation, selects the
 * wording, the rating scale, the last questions and the schema.
 */
import { array, type AnySchema, object, string } from 'yup'

import type { CaptainMatchReport } from '#/api/reports'
import { getMatchType } from '#/core/cricketTables'
import { formatDate } from '#/core/dates'
import { decodeEntities } from '#/core/decodeEntities'
import type { Translate } from '#/i18n'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import type { FormConfigEntry } from '#/ui/form/formConfig'

import { detailsCard, type MatchDetailRow } from '../RenderMatchDetails'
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

const umpires = [1, 2] as const
type Umpire = (typeof umpires)[number]

/** The questions about an umpire, in the words of most leagues and in those of the association. */
const questions = [
  { name: 'Asses', label: 'Knowledge of Laws', associationLabel: 'KTL_CAP_QUESTION1' },
  { name: 'Asses1', label: 'Laws / Playing Conditions', associationLabel: 'KTL_CAP_QUESTION2' },
  { name: 'Asses2', label: 'Match Management', associationLabel: 'KTL_CAP_QUESTION3' },
  { name: 'Asses3', label: 'Decision Making', associationLabel: 'KTL_CAP_QUESTION4' },
  { name: 'Asses4', label: 'Punctuality', associationLabel: 'KTL_CAP_QUESTION5' },
] as const

/**
 * Ten names, from u1Asses to u2Asses4. The const assertion keeps them as literal types, from which
 * CaptainReportValues takes its keys.
 */
const ratings = umpires.flatMap((umpire) => questions.map(({ name }) => `u${umpire}${name}` as const))
const arrivalTimes = ['u1ArrivalTime', 'u2ArrivalTime'] as const
const texts = [
  ...ratings.map((rating) => `${rating}Feedback` as const),
  ...(['u1FeedBack', 'u2FeedBack'] as const),
  ...(['scorerFeedBack', 'venueFeedBack', 'otherFeedBacks', 'anyOtherComment'] as const),
]

/** The form's fields have the names of the record's members. */
type CaptainReportValues = Record<
  (typeof ratings)[number] | (typeof arrivalTimes)[number] | (typeof texts)[number] | 'rating',
  string
> & { docLinks: string[] }

/**
 * The ids follow the order, so 'Umpire 1 - Much Better' is '3'; moving an entry would change what
 * stored ratings mean.
 */
const relativeRatingData = numbered([
  'Both Umpires Equal',
  'Umpire 1 - Slightly Better',
  'Umpire 1 - Much Better',
  'Umpire 2 - Slightly Better',
  'Umpire 2 - Much Better',
])

/** Whoever rates an umpire so low has to say why. */
const isRatingBelowThreshold = (rating?: string) => Boolean(rating) && Number(rating) < 3

/**
 * Rules for one umpire's fields, keyed by the names that umpireBlock gives its inputs. The u1 and
 * u2 prefixes keep the two sets apart when schemaOf spreads them into one object.
 */
function rulesFor(umpire: Umpire) {
  const rules: Record<string, AnySchema> = {
    [`u${umpire}ArrivalTime`]: string().required(`Umpire ${umpire} Arrival Time is required`),
  }
  for (const { name } of questions) {
    const rating = `u${umpire}${name}`
    rules[rating] = string().required('Required')
    // The rule depends on the rating beside it: '2' makes the feedback required, '3' leaves it
    // optional. An empty rating is not below the threshold, so just the rating itself is reported
    // as missing.
    rules[`${rating}Feedback`] = string().when(rating, ([value], text) =>
      isRatingBelowThreshold(value as string) ? text.required('Required') : text,
    )
  }
  return rules
}

interface Variant {
  isAssociation: boolean
}

/**
 * The association's form has no field for the relative rating, so requiring it there would block
 * submission over a field nobody sees.
 */
const schemaOf = ({ isAssociation }: Variant) =>
  object({
    ...rulesFor(1),
    ...rulesFor(2),
    rating: isAssociation ? string() : string().required('Relative Rating of Umpires is required'),
    docLinks: array(string()),
  })
/**
 * Both are built once when the module loads, as captainForm runs on each render of the screen and
 * can then hand out the same schema object.
 */
const schemas = { standard: schemaOf({ isAssociation: false }), association: schemaOf({ isAssociation: true }) }

const getMatcheDetails = (match: CaptainMatchReport): MatchDetailRow[] => [
  { title: 'Series', value: match.seriesName },
  { title: 'Match', value: getMatchType(match.matchType) ?? '-' },
  {
    title: 'Date',
    value: match.matchDate ? formatDate({ dateString: match.matchDate, format: 'DD/MM/YYYY' }) : '-',
  },
  { title: 'Played At (Ground Name)', value: match.matchLocation ?? '-' },
  { title: 'Reporting Team', value: match.cTeamName },
  { title: "Captain's Name", value: match.cName },
  { title: "Captain's Email Id", value: match.cEmail },
  { title: "Captain's Mobile Number", value: match.cPhone },
  { title: 'Toss', value: match.toss },
  { title: 'Scheduled Start Time', value: match.scheduledStartTime },
  { title: "1st Innings's Start Time", value: match.firstInningsStartTime || '-' },
  { title: 'Break Time', value: match.breakTime ?? '-' },
  { title: "2nd Innings's Start Time", value: match.secondInningsStartTime || '-' },
  { title: "2nd Innings's End Time", value: match.secondInningsEndTime || '-' },
  { title: 'Match Result', value: match.result },
  { title: 'Team 1 Score', value: match.t1Total },
  { title: 'Team 2 Score', value: match.t2Total },
]

const UmpireHeader = ({ umpire, name }: { umpire: Umpire; name?: string }) => (
  <Box style={{ gap: 4 }}>
    <Text variant="mediumText12Black">{`Umpire ${umpire} ${name ? `: ${name}` : ''}`}</Text>
    <Text variant="semiBoldText10DotColor">ASSESSMENT</Text>
    <Text variant="mediumText10DotColor">Assess each umpire on the Follwing</Text>
  </Box>
)

interface UmpireBlock extends Variant {
  umpire: Umpire
  name?: string
  values: CaptainReportValues
  t: Translate
}

/**
 * The entries depend on the values passed in: a question rated below 3 is followed by a feedback
 * input, the others are not. The test is the one that rulesFor uses; if the two differed, a
 * required field could stay hidden.
 */
function umpireBlock({ umpire, name, values, isAssociation, t }: UmpireBlock) {
  const scale = numbersUpTo(isAssociation ? 10 : 5)
  return card<CaptainReportValues>(`Umpire Assessment ${name ? `- ${name}` : ''}`, [
    { type: 'empty', identifier: `umpire${umpire}`, render: <UmpireHeader umpire={umpire} name={name} /> },
    {
      type: 'timePicker',
      identifier: `u${umpire}ArrivalTime`,
      title: `Umpire ${umpire} Arrival Time`,
      label: 'Start Time',
    },
    ...questions.flatMap((question): FormConfigEntry<CaptainReportValues>[] => {
      const rating = `u${umpire}${question.name}` as const
      const label = isAssociation ? t(question.associationLabel) : question.label
      return [
        { type: 'selectModal', identifier: rating, label, options: scale },
        ...(isRatingBelowThreshold(values[rating])
          ? [{ type: 'textInput', identifier: `${rating}Feedback`, label: 'Feedback' } as const]
          : []),
      ]
    }),
    {
      renderType: 'section',
      renderTypeTitle: 'Feedback',
      renderTypeDescription:
        'please provide any additional feedback that you would highlight on this official to the cricket association',
      innerConfig: [{ type: 'textarea', identifier: `u${umpire}FeedBack`, label: 'Feedback', required: false }],
    },
  ])
}

const otherFeedbacks = ({ isAssociation }: Variant) =>
  card<CaptainReportValues>(
    'Other Feedbacks',
    isAssociation
      ? [{ type: 'textarea', identifier: 'anyOtherComment', label: 'Any Other Comments', required: false }]
      : [
          { type: 'textarea', identifier: 'scorerFeedBack', label: 'Feedback on Scorer', required: false },
          { type: 'textarea', identifier: 'venueFeedBack', label: 'Feedback on Venue', required: false },
          { type: 'textarea', identifier: 'otherFeedBacks', label: 'Other Feedbacks', required: false },
          {
            type: 'selectModal',
            identifier: 'rating',
            label: 'Relative Rating of Umpires',
            options: relativeRatingData,
          },
        ],
  )

/** The association rates from 1 to 10 and compares no umpires. */
export const captainForm = ({ isAssociation }: Variant): ReportForm<CaptainMatchReport, CaptainReportValues> => ({
  // Without a stored record the details card is left out; the other cards still show, with the
  // umpires' names where the headers have them.
  sections: ({ match: { record, headers }, values, t }) => [
    ...(record ? [detailsCard('Match Details', getMatcheDetails(record))] : []),
    ...umpires.map((umpire) =>
      umpireBlock({ umpire, name: decodeEntities(headers?.[`umpire${umpire}Name`]), values, isAssociation, t }),
    ),
    otherFeedbacks({ isAssociation }),
    card('Upload Documents', [{ type: 'upload', identifier: 'docLinks' }]),
  ],
  schema: isAssociation ? schemas.association : schemas.standard,
  // With no record this gives a blank form. choiceOf turns a stored 0 into '', so an unset rating
  // fails the required rule instead of passing as a choice.
  fromRecord: (record) => ({
    ...membersOf(ratings, record, choiceOf),
    ...membersOf(arrivalTimes, record, fieldTime),
    ...membersOf(texts, record, textOf),
    rating: choiceOf(record?.rating),
    docLinks: record?.docLinks ?? [],
  }),
  // The order of the spreads matters: members of the record that the form doesn't hold are kept,
  // and the form's values win over the rest. The arrival times come after values because they must
  // replace the field's texts with the format that reports hold, or with null where they can't be
  // read. The umpires' names come from the headers first, then from the record, and otherwise end
  // as ''.
  toRecord: (values, { record, headers }) => ({
    ...record,
    ...values,
    u1ArrivalTime: reportTime(values.u1ArrivalTime),
    u2ArrivalTime: reportTime(values.u2ArrivalTime),
    u1Name: headers?.umpire1Name || record?.u1Name || '',
    u2Name: headers?.umpire2Name || record?.u2Name || '',
  }),
})
