/*
 * Builds the description of the series form from the values it holds at the moment. The screen
 * calls seriesFields again with each change, which makes dependent fields come and go: the format
 * decides on the pair and power play fields, and a limited squad brings in its size. Nothing is
 * stored or checked here. Each identifier is a path into SeriesFormValues, so identifiers and
 * value keys have to change together, odd spellings included.
 */
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import type { FieldPath } from '#/ui/form/fieldTypes'
import type { FormArrayProps, FormConfigEntry, FormItem } from '#/ui/form/formConfig'
import { ErrorMessage } from '#/ui/form/parts/ErrorMessage'

import { hasPowerPlays, rankingCriteria, type SeriesFormValues } from './seriesForm'

type Entry = FormConfigEntry<SeriesFormValues>

/**
 * Makes options whose id is the text shown: '1' becomes an option with id '1' and value '1'.
 */
const alike = (...names: string[]): SelectOption[] => names.map((name) => ({ id: name, value: name }))

/**
 * Test is the one format shown under another text than its id. The ids are what the form's values
 * are compared with, so rewording 'Pair Cricket' here alone would keep its extra fields from
 * appearing.
 */
const seriesFormatData = alike(
  'Twenty20',
  'Test',
  'One Day',
  'Ten10',
  'Pair Cricket',
  '100 Ball',
  '2X Innings',
  'Multi-day',
).map((format) => (format.id === 'Test' ? { ...format, value: 'Test Match' } : format))

/**
 * The texts are ids too, so rewording one also changes what is chosen as ballType.
 */
const ballTypesData = alike('Hard Tennis Ball', 'Leather Ball', 'Taped Ball', 'Soft Ball', 'Other')

/**
 * The keypad is a convenience and the value remains text, so checking that it is a number is left
 * to the rules. The const assertion keeps the type as the literal 'textInput', without which the
 * entry wouldn't fit the union of field types.
 */
const number = (identifier: FieldPath<SeriesFormValues>, label: string) =>
  ({ type: 'textInput', identifier, label, fieldProps: { keyboardType: 'decimal-pad' } }) as const

/**
 * With the switch off, only the switch is shown, and the sections stay in the values untouched.
 * With it on, each section gives a pair of fields: two sections give 0.from and 0.to, then 1.from
 * and 1.to. The deletableIds follow the same order, so an index means the same section in both; a
 * section just added has no id and gives undefined. The caller's deletion is spread first, so the
 * settings below it win. The message at the end shows the error of powerPlay itself rather than of
 * a single field.
 */
const powerPlays = ({ powerPlay, powerPlaySections }: SeriesFormValues, deletion: FormArrayProps): Entry => ({
  renderType: 'section',
  innerConfig: [
    { type: 'switch', identifier: 'powerPlay', label: 'Power Play' },
    ...(powerPlay
      ? ([
          {
            type: 'fieldArray',
            identifier: 'powerPlaySections',
            fields: powerPlaySections.map((_, index) => [
              number(`powerPlaySections.${index}.from`, 'From'),
              number(`powerPlaySections.${index}.to`, 'TO'),
            ]),
            formArrayProps: {
              ...deletion,
              enableDelete: true,
              deletableIds: powerPlaySections.map(({ id }) => id),
              showAddButton: true,
              addButtonTitle: 'Add Power play',
              objectToBeAdded: { from: '', to: '' },
            },
          },
          { type: 'empty', identifier: 'powerPlayMessage', render: <ErrorMessage identifier="powerPlay" /> },
        ] satisfies FormItem<SeriesFormValues>[])
      : []),
  ],
})

interface SeriesForm {
  /**
   * Decides on the name and start date: 'advanced' leaves both out, 'division' labels the name as
   * that of a division, and 'standard' as that of a series.
   */
  type: 'standard' | 'advanced' | 'division'
  /**
   * The current values, not the initial ones; otherwise the dependent fields wouldn't follow what
   * is chosen.
   */
  values: SeriesFormValues
  /** The names of the league's tags. */
  tags: string[]
  /** How power plays are deleted that the service has. */
  deletion: FormArrayProps
}

/**
 * A field that doesn't apply is spread in as an empty array, so it leaves no gap in the list.
 * Hiding a field doesn't clear its value: after a change from 'Pair Cricket' to another format,
 * pairOvers is still among the values. In sqaudSize, '1' stands for no limit and '2' for limited,
 * and teamLimit is shown for '2' alone. Points are paired by inner arrays, Win with Lost and Tie
 * with Abandoned. Tags are chosen by name, since alike makes the name the id, and no tags simply
 * means no options.
 */
export const seriesFields = ({ type, values, tags, deletion }: SeriesForm): Entry[] => [
  {
    renderType: 'dropdown',
    renderTypeTitle: 'Series Format',
    defalutDropdownOpen: true,
    innerConfig: [
      { type: 'selectModal', identifier: 'seriesType', label: 'Format', options: seriesFormatData },
      number('maxOvers', 'Max. overs per innings'),
      ...(values.seriesType === 'Pair Cricket'
        ? ([
            number('pairOvers', 'Max. overs per pair'),
            number('startScore', 'Team starting score'),
            number('teamRunsLost', 'Runs lost per wicket (Batting team)'),
            number('teamRunsGain', 'Runs gained per wicket (Bowling Team)'),
            { type: 'switch', identifier: 'strikeChange', label: 'Change strike after Batter gets out?' },
          ] satisfies Entry[])
        : []),
      ...(hasPowerPlays(values.seriesType) ? [powerPlays(values, deletion)] : []),
    ],
  },
  {
    renderType: 'dropdown',
    renderTypeTitle: 'Basic Details',
    innerConfig: [
      // The divisions of a new advanced series have theirs already.
      ...(type === 'advanced'
        ? []
        : ([
            {
              type: 'textInput',
              identifier: 'name',
              label: type === 'division' ? 'Division Name' : 'Series Name',
            },
            { type: 'datePicker', identifier: 'startDate', label: 'Start Date' },
          ] satisfies Entry[])),
      {
        renderType: 'section',
        renderTypeTitle: 'Number of groups',
        renderTypeDescription: 'Teams can be divided into multiple groups like ICC T20 World Cup. Default is 1 Group',
        innerConfig: [
          {
            type: 'selectModal',
            identifier: 'groups',
            label: 'Groups',
            options: alike('1', '2', '3', '4', '5', '6', '7', '8'),
          },
        ],
      },
      { type: 'selectModal', identifier: 'ballType', label: 'Ball Type', options: ballTypesData },
      number('maximumPlayers', 'Max. Players per side'),
      {
        type: 'pill',
        identifier: 'sqaudSize',
        label: 'Team Sqaud size',
        fieldProps: {
          data: [
            { title: 'No Limit', key: '1' },
            { title: 'Limited', key: '2' },
          ],
        },
      },
      ...(values.sqaudSize === '2' ? [number('teamLimit', 'How many?')] : []),
    ],
  },
  {
    renderType: 'dropdown',
    renderTypeTitle: 'Points Table',
    innerConfig: [
      [number('winPoints', 'Win'), number('lostPoints', 'Lost')],
      [number('tiePoints', 'Tie'), number('abandonedPoints', 'Abandoned')],
      {
        renderType: 'section',
        renderTypeTitle: 'Bonus',
        renderTypeDescription:
          'Bonus point will be awarded to the winning team if they win by run rate greater than 1.25.',
        innerConfig: [number('bonusPoints', 'Bonus')],
      },
      {
        renderType: 'section',
        renderTypeTitle: 'Point table ranking order',
        renderTypeDescription: 'Choose the tie-braker rules to rank teams. Drag and drop criteria to change the order.',
        innerConfig: [
          {
            type: 'dragger',
            identifier: 'rankingOrder',
            options: rankingCriteria,
            required: false,
            draggerFieldHeight: 270,
          },
        ],
      },
    ],
  },
  {
    renderType: 'dropdown',
    renderTypeTitle: 'Other',
    innerConfig: [
      {
        renderType: 'section',
        renderTypeTitle: 'Series Description',
        renderTypeDescription: 'Enter more details about your series like history, rules & others.',
        innerConfig: [{ type: 'textarea', identifier: 'description', label: 'Description', required: false }],
      },
      {
        renderType: 'section',
        renderTypeTitle: 'Tags',
        renderTypeDescription:
          'you can add multiple tags, Tags can be used to filter players, statistics, performance & others across all series',
        innerConfig: [
          {
            type: 'multiSelectDropdown',
            identifier: 'tags',
            label: 'Select',
            options: alike(...tags),
            required: false,
          },
        ],
      },
    ],
  },
]
