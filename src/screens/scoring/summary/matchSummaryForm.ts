/*
 * Turns the teams, the kind of series and the values filled in so far into the list of entries
 * that make up the summary form. summaryForm puts the list together, and side and innings supply
 * the score fields for the two batting sections. Nothing is kept between calls: the headings
 * follow values.battingFirst and the outcome fields follow values.isAbandoned. The list therefore
 * has to be built again whenever one of these values changes.
 */
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import type { FormFieldEntry } from '#/ui/form/fieldTypes'
import type { FormConfigEntry } from '#/ui/form/formConfig'

import type { MatchSummaryFormValues, Turn } from './matchSummary'

type Entry = FormConfigEntry<MatchSummaryFormValues>

const abandonedTypesData: SelectOption[] = [
  { id: 'abandoned', value: 'Abandoned' },
  { id: 'forefeit', value: 'Forefeit' },
  { id: 'superover', value: 'Super Over' },
  { id: 'other', value: 'Other' },
]

/**
 * The fixed outcomes share one field with the teams, so their ids 0, -1 and -2 have to stay apart
 * from the ids of real teams.
 */
const getWinnersData = (teams: SelectOption[]): SelectOption[] => [
  { id: 0, value: 'Split Points' },
  ...teams,
  { id: -2, value: 'Match Will be rescheduled' },
  { id: -1, value: '0 Points to both Teams' },
]

/**
 * The index starts at 0, hence the + 1: the choices run from '1' to '100', with the id as a string
 * too.
 */
const maxOvers = Array.from({ length: 100 }, (_, i) => ({ id: String(i + 1), value: String(i + 1) }))

/** The fields of one innings, side by side. */
const innings = (turn: Turn): FormFieldEntry<MatchSummaryFormValues>[] =>
  (
    [
      ['total', 'Runs'],
      ['wickets', 'Wickets'],
      ['balls', 'Overs'],
    ] as const
  ).map(([field, label]) => ({
    type: 'textInput',
    identifier: `${turn}${field}`,
    label,
    required: false,
    placeholder: '',
    fieldProps: { keyboardType: 'decimal-pad', showEditIcon: false },
  }))

/** A side's innings: two where each side bats twice. */
const side = (number: 1 | 2, seriesType?: string): Entry[] =>
  seriesType === 'Test' || seriesType === '2X'
    ? ([1, 2] as const).map((time) => ({
        renderType: 'innerSection',
        innerSectionTitle: `Innings ${time}`,
        innerConfig: [innings(`t${number}_${time}`)],
      }))
    : [innings(`t${number}_1`)]

interface SummaryForm {
  /** Team one first. */
  teams: SelectOption[]
  /**
   * 'Test' and '2X' give each side two innings; any other value, or none, gives one.
   */
  seriesType?: string
  values: MatchSummaryFormValues
}

/**
 * Identifiers of the score fields are joined from side, innings and field: the wickets of side 1
 * in its second innings stand under t1_2wickets. Renaming a part here breaks the link to the form
 * values.
 */
export function summaryForm({ teams, seriesType, values }: SummaryForm): Entry[] {
  // The comparison is strict: a battingFirst of '5' does not find a team with the id 5.
  const isFirst = ({ id }: SelectOption) => id === values.battingFirst
  const first = teams.find(isFirst)
  // Without the check for first, an unanswered battingFirst would make the first team in the list
  // the second to bat. As it is, neither heading names a team until the answer is known.
  const second = first && teams.find((team) => !isFirst(team))
  // Gives 'First Batting - Lions' for a known team and plain 'First Batting' otherwise.
  const title = (order: string, team?: SelectOption) => `${order} Batting${team ? ` - ${team.value}` : ''}`
  const teamChoice = { type: 'radio', options: teams, required: false, setDefaultValue: false } as const
  return [
    { ...teamChoice, identifier: 'tossWon', label: 'Who Won Toss:' },
    { ...teamChoice, identifier: 'battingFirst', label: 'Batting First:' },
    { type: 'selectModal', identifier: 'overs', label: 'Max Overs', options: maxOvers, required: false },
    { type: 'textInput', identifier: 'live_streaming_link', label: 'Live Streaming Link', required: false },
    { renderType: 'section', renderTypeTitle: title('First', first), innerConfig: side(1, seriesType) },
    { renderType: 'section', renderTypeTitle: title('Second', second), innerConfig: side(2, seriesType) },
    { type: 'checkbox', identifier: 'isAbandoned', title: 'Is Match Abandoned Or Super Over', required: false },
    ...(values.isAbandoned
      ? ([
          {
            type: 'selectModal',
            identifier: 'abandoneType',
            label: 'Abandone Type',
            options: abandonedTypesData,
            required: false,
          },
          {
            type: 'selectModal',
            identifier: 'winner',
            label: 'Select Winner',
            options: getWinnersData(teams),
            required: false,
          },
        ] satisfies Entry[])
      : []),
    { type: 'textarea', identifier: 'summary', label: 'Summary', required: false },
    { type: 'checkbox', identifier: 'isComplete', title: 'Match Completed ', required: false },
    { type: 'upload', identifier: 'matchDocLinks' },
  ]
}
