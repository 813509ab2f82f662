/*
 * Lays out the standard umpire's report and says which answers it must have; the conversion from
 * and to the record comes from standardValues. The sections are computed from a context that holds
 * the match, the current values, the translator and setValue. Lists such as interrupts and
 * incidents get their fields from those values, so a line added to the values appears when the
 * sections are computed again. Field identifiers are paths into the values, for example
 * incidents.0.teamId.
 */
import { array, object, string } from 'yup'

import type { Id } from '#/api/ids'
import type { MatchInfo } from '#/api/matches'
import type { UmpireMatchReport } from '#/api/reports'
import { decodeEntities } from '#/core/decodeEntities'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import type { FormFieldEntry } from '#/ui/form/fieldTypes'
import type { FormConfigEntry } from '#/ui/form/formConfig'

import { card, numbered, numbersUpTo, type ReportForm, type SectionsContext } from '../reportForm'
import { documents, matchSections } from './matchSections'
import {
  fromRecord,
  type Incident,
  innings,
  type Innings,
  noIncident,
  noTimes,
  toRecord,
  type UmpireReportValues,
} from './standardValues'

type Context = SectionsContext<UmpireMatchReport, UmpireReportValues>
type Entry = FormConfigEntry<UmpireReportValues>

/**
 * The ids are written out because they go into the record as incidentType and have gaps: a stored
 * 5 has to find the report on code of conduct. Renumbering them would change what stored reports
 * say.
 */
const reportTypes: SelectOption[] = [
  { id: '1', value: 'Report - Delayed Start (Captain)' },
  { id: '3', value: 'Report - Over Rate Offence (Captain)' },
  { id: '5', value: 'Report - Code of Conduct Violations' },
  { id: '7', value: 'Report - Clothing & Equipment Violations' },
  { id: '9', value: 'Report - Suspect Bowling Action' },
]

/**
 * One scale for all four questions of teamAssessment.
 */
const teamAndTeamCaptainRanking = numbered([
  'Well Above Expectations',
  'Above Expectations',
  'Met Expectations',
  'Below Expectations',
  'Well Below Expectations',
])

const groundAssessmentRanking = numbered(['Very Satisfied', 'Satisfied', 'Somewhat Satisfied', 'Not Satisfied'])

/**
 * Makes the message as well as the rule: 'Pitch Crease Marking' gives "Pitch Crease Marking is
 * required."
 */
const required = (what: string) => string().required(`${what} is required.`)

/**
 * Only the four innings times and the eight assessments have to be answered. Intervals,
 * interrupts, allowances and incidents are not checked, so their fields carry required: false; a
 * field made compulsory has to change in both places.
 */
const schema = object({
  innings1StartTime: required('Innings 1 start time'),
  innings1EndTime: required('Innings 1 end time'),
  innings2StartTime: required('Innings 2 start time'),
  innings2EndTime: required('Innings 2 end time'),
  asses: required('Team 1 Assessment Team'),
  asses1: required('Team 1 Assessment Captain'),
  asses2: required('Team 2 Assessment Team'),
  asses3: required('Team 2 Assessment Captain'),
  asses4: required('Pitch Crease Marking'),
  asses5: required('Outer Circle Marking'),
  asses6: required('Boundary Marking'),
  asses7: required('Sight Screen Satisfaction'),
  docLinks: array(string()),
})

/** When an innings was played, and what came between. */
function getInningsOversRate(number: Innings, { values, t }: Context): Entry[] {
  // The start and end pickers of one interval or interrupt, to stand side by side. A place of
  // interrupt2.0 gives the identifiers interrupt2.0.startTime and interrupt2.0.endTime.
  const times = (place: `${'interval' | 'interrupt'}${Innings}.${number}`): FormFieldEntry<UmpireReportValues>[] => [
    { type: 'timePicker', identifier: `${place}.startTime`, label: t('START_TIME'), required: false },
    { type: 'timePicker', identifier: `${place}.endTime`, label: t('END_TIME'), required: false },
  ]
  // Four sections: the innings itself, its intervals, its interrupts and its allowances. Intervals
  // have no button for adding, so there are as many as fromRecord made. Interrupts and allowances
  // can grow and shrink; a new interrupt starts as noTimes and a new allowance as '', the same
  // shapes that their values have.
  return [
    {
      renderType: 'section',
      renderTypeTitle: `${number === 1 ? '1st' : '2nd'} ${t('INNINGS_OVER_RATE')}`,
      innerConfig: [
        {
          renderType: 'innerSection',
          innerSectionTitle: t('INNINGS'),
          innerConfig: [
            [
              { type: 'timePicker', identifier: `innings${number}StartTime`, label: t('START_TIME') },
              { type: 'timePicker', identifier: `innings${number}EndTime`, label: t('END_TIME') },
            ],
          ],
        },
      ],
    },
    {
      renderType: 'section',
      renderTypeTitle: t('INTERVALS_DROPDOWNS'),
      innerConfig: values[`interval${number}`].map((_, index) => ({
        renderType: 'innerSection',
        innerSectionTitle: `Interval ${index + 1}`,
        innerConfig: [times(`interval${number}.${index}`)],
      })),
    },
    {
      renderType: 'section',
      renderTypeTitle: t('INTERRUPTION_TIMES'),
      innerConfig: [
        {
          type: 'fieldArray',
          identifier: `interrupt${number}`,
          fields: values[`interrupt${number}`].map((_, index) => times(`interrupt${number}.${index}`)),
          formArrayProps: {
            formFieldsTitles: values[`interrupt${number}`].map((_, index) => `Interrupt ${index + 1}`),
            enableDelete: true,
            showAddButton: true,
            addButtonTitle: t('ADD_MORE_INTERRUPT'),
            objectToBeAdded: noTimes,
          },
        },
      ],
    },
    {
      renderType: 'section',
      renderTypeTitle: t('ALLOWANCES'),
      innerConfig: [
        {
          type: 'fieldArray',
          identifier: `allowances${number}`,
          fields: values[`allowances${number}`].map((_, index) => ({
            type: 'textInput',
            identifier: `allowances${number}.${index}`,
            label: `${t('ALLOWANCE')} ${index + 1}`,
            required: false,
          })),
          formArrayProps: {
            enableDelete: true,
            showAddButton: true,
            addButtonTitle: t('ADD_MORE_ALLOWANCE'),
            objectToBeAdded: '',
          },
        },
      ],
    },
  ]
}

/**
 * Offers teams only when both ids are known; with the empty info of a match still loading the list
 * is empty.
 */
const getTeamDetails = ({ teamOne, teamOneName = '', teamTwo, teamTwoName = '' }: MatchInfo): SelectOption[] =>
  teamOne && teamTwo
    ? [
        { id: teamOne, value: teamOneName },
        { id: teamTwo, value: teamTwoName },
      ]
    : []

/** Everybody of a team, those who play first. */
function getTeamPlayers(info: MatchInfo, teamId: Id): SelectOption[] {
  // The position in the pair plus one is the side: with teams 21 and 34, team 34 is at index 1 and
  // so side 2, while an unknown team gives -1 + 1 = 0. The id is made a number first because
  // indexOf compares strictly and the form may hold a text.
  const side = [info.teamOne, info.teamTwo].indexOf(Number(teamId)) + 1
  // No team chosen means no players to choose. The check also narrows side to 1 or 2, which the
  // member names built from it below depend on.
  if (side !== 1 && side !== 2) return []
  const players = [...(info[`team${side}Players`] ?? []), ...(info[`team${side}NonPlayingPlayers`] ?? [])]
  return players.map(({ playerID, playerName = '' }) => ({ id: playerID, value: playerName }))
}

/**
 * The fields of one incident. The incident is passed in as well as its index because the choice of
 * players depends on the team it names now.
 */
function incidentFields(incident: Incident, index: number, { match, setValue, t }: Context): Entry[] {
  // Without info the lists of teams and players are empty, and the overs are counted up to 0.
  const { info = {} } = match
  const place = `incidents.${index}` as const
  // Picking the team that is already chosen keeps the player; only a different one empties the
  // field. Over and ball are two choices here, but the record holds them as one text, which
  // standardValues splits and joins.
  return [
    {
      type: 'selectModal',
      identifier: `${place}.incidentType`,
      label: t('SELECT_REPORT'),
      required: false,
      options: reportTypes,
    },
    {
      type: 'selectModal',
      identifier: `${place}.teamId`,
      label: t('TEAM'),
      required: false,
      options: getTeamDetails(info),
      // Else the report would accuse a player of the other team.
      onChange: (id) => id !== incident.teamId && setValue(`${place}.playerId`, ''),
    },
    {
      type: 'selectModal',
      identifier: `${place}.playerId`,
      label: t('PLAYER'),
      required: false,
      options: getTeamPlayers(info, incident.teamId),
    },
    { type: 'timePicker', identifier: `${place}.time`, label: t('SELECT_TIME'), required: false },
    [
      {
        type: 'selectModal',
        identifier: `${place}.over`,
        label: t('SELECT_OVER'),
        required: false,
        options: numbersUpTo(Number(info.matchOvers ?? 0)),
      },
      {
        type: 'selectModal',
        identifier: `${place}.ball`,
        label: t('Select Ball'),
        required: false,
        options: numbersUpTo(6),
      },
    ],
    { type: 'textInput', identifier: `${place}.offence`, label: t('SPECIFIC_OFFENCE'), required: false },
    { type: 'textarea', identifier: `${place}.description`, label: t('INCIDENT_DESCRIPTION'), required: false },
  ]
}

/**
 * One deletable block for each incident in the values, titled from "Report 1" on. A new block
 * starts as a copy of the blank incident's shape, so each path used by incidentFields exists in
 * it.
 */
const reports = (context: Context): Entry => ({
  type: 'fieldArray',
  identifier: 'incidents',
  fields: context.values.incidents.map((incident, index) => ({
    innerConfig: [{ renderType: 'section', innerConfig: incidentFields(incident, index, context) }],
  })),
  formArrayProps: {
    formFieldsTitles: context.values.incidents.map((_, index) => `Report ${index + 1}`),
    renderDeleteIconAtTop: true,
    enableDelete: true,
    showAddButton: true,
    addButtonTitle: context.t('ADD_REPORT'),
    objectToBeAdded: noIncident,
  },
})

/**
 * Each label joins the role to the name from the record, so that the umpire sees who is being
 * judged. The order is fixed by the stored members: asses and asses1 are the home team and its
 * captain, asses2 and asses3 the away side.
 */
function teamAssessment({ match: { record = {} }, t }: Context): Entry[] {
  const questions = [
    ['asses', t('HOME_TEAM'), record.team1Name],
    ['asses1', t('HOME_TEAM_CAPTAIN'), record.teamOneCaptain],
    ['asses2', t('AWAY_TEAM'), record.team2Name],
    ['asses3', t('AWAY_TEAM_CAPTAIN'), record.teamTwoCaptain],
  ] as const
  return questions.map(([identifier, whom, name]) => ({
    type: 'selectModal',
    identifier,
    label: `${whom} - ${decodeEntities(name)}`,
    options: teamAndTeamCaptainRanking,
  }))
}

/**
 * The four markings are choices that the schema demands; the two free texts after them may stay
 * empty.
 */
function groundAssessment({ t }: Context): Entry[] {
  const questions = [
    ['asses4', t('PITCH_CREASE_MARKING')],
    ['asses5', t('OUTER_CIRCLE_MARKING')],
    ['asses6', t('OUTER_MARKING')],
    ['asses7', t('SIGHT_SCREEN_SATISFACTTION')],
  ] as const
  return [
    ...questions.map(([identifier, label]): Entry => ({
      type: 'selectModal',
      identifier,
      label,
      options: groundAssessmentRanking,
    })),
    { type: 'textarea', identifier: 'groundCondition', label: t('PITCH_CONDITION'), required: false },
    { type: 'textarea', identifier: 'otherMatters', label: t('OTHER_MATTERS'), required: false },
  ]
}

/** What most leagues want to know. */
export const standardForm: ReportForm<UmpireMatchReport, UmpireReportValues> = {
  schema,
  fromRecord,
  toRecord,
  // Runs on the current context, so the lists follow what has been added or deleted. flatMap puts
  // the four sections of each innings into a single list of eight for the timings card.
  sections(context) {
    const { match, t } = context
    return [
      ...matchSections(match.record, t),
      card(
        t('MATCH_TIMINGS'),
        innings.flatMap((number) => getInningsOversRate(number, context)),
      ),
      card(t('REPORTS'), [reports(context)]),
      card(t('TEAM_ASSESSMENT'), teamAssessment(context)),
      card(t('GROUND_ASSESSMENT'), groundAssessment(context)),
      documents(t),
    ]
  },
}
