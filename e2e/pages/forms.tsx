/*
 * Shows `FormComponent` with many kinds of fields: a form of text, date and switch fields, and a
 * form of choices that can also be shown read only. What the forms report through their callbacks
 * is collected in `told`, which hangs on `window` so that a test can read it from the browser. The
 * form of choices also feeds its values back into its own configuration, because the number of
 * scorer fields depends on them.
 */
import { useState } from 'react'
import { array, boolean, object, string } from 'yup'

import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { FormComponent } from '#/ui/form/FormComponent'
import type { FormConfigEntry } from '#/ui/form/formConfig'
import { Box, HStack } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { showPage } from './showPage'

/** What the forms have told their caller, for the tests to read. */
const told = { submitted: [] as unknown[], values: {} as unknown, deleted: [] as unknown[] }
// `window.told` is the same object, not a copy. The code below must therefore change its
// properties and never put a new object in its place.
Object.assign(window, { told })

interface Enquiry {
  name: string
  secret: string
  story: string
  day: string
  start: string
  isOutdoors: boolean
  isAgreed: boolean
  report: string
}

/**
 * The inner arrays group two fields each. `report` is marked as not required, in line with the
 * rules below, which have no entry for it.
 */
const enquiry: FormConfigEntry<Enquiry>[] = [
  [
    { type: 'textInput', identifier: 'name', label: 'Name' },
    { type: 'textInput', identifier: 'secret', label: 'Secret', fieldProps: { secureTextEntry: true } },
  ],
  { type: 'textarea', identifier: 'story', label: 'What happened' },
  [
    { type: 'datePicker', identifier: 'day', label: 'Date' },
    { type: 'timePicker', identifier: 'start', label: 'Start' },
  ],
  { type: 'switch', identifier: 'isOutdoors', label: 'Played outdoors' },
  {
    type: 'checkbox',
    identifier: 'isAgreed',
    title: 'Both captains agree',
    description: 'Ask them before you send this.',
  },
  { type: 'textEditor', identifier: 'report', label: 'Report', required: false },
]

/**
 * In yup a required string must not be empty, so submitting the untouched `noEnquiry` breaks all
 * five rules at once. The two yes-or-no fields have no rule, since false is a valid answer.
 */
const enquiryRules = object({
  name: string().required('Name is required'),
  secret: string().required('Secret is required'),
  story: string().required('Tell what happened'),
  day: string().required('Date is required'),
  start: string().required('Start is required'),
})

const noEnquiry: Enquiry = {
  name: '',
  secret: '',
  story: '',
  day: '',
  start: '',
  isOutdoors: false,
  isAgreed: false,
  report: '',
}

const TextKinds = () => (
  <FormComponent
    formConfig={enquiry}
    initialValues={noEnquiry}
    validationSchema={enquiryRules}
    showErrorsInToast
    onSubmit={(values) => told.submitted.push(values)}
  />
)

/**
 * The optional fields are missing from `stored`, so these choices start with nothing selected,
 * which is different from an answer of 0.
 */
interface Fixture {
  format?: string
  days: string[]
  isFriendly?: number
  ball?: string
  umpire: string
  grounds: string[]
  order: SelectOption[]
  scorers: string[]
  files: string[]
}

/**
 * The id is the name in lower case: 'Run rate' becomes `{ id: 'run rate', value: 'Run rate' }`.
 * Names in one list must differ by more than case.
 */
const options = (...names: string[]) => names.map((value) => ({ id: value.toLowerCase(), value }))
/**
 * Two of the names begin with "Ann", so typing that much does not yet settle on one umpire.
 */
const umpires = options('Ann Archer', 'Ben Brook', 'Anna Marsh')

/**
 * A newly added scorer starts as an empty string and fails until it is named. `isFriendly` holds 1
 * or 0, which yup's boolean accepts by converting them.
 */
const fixtureRules = object({ scorers: array().of(string().required('Name the scorer')), isFriendly: boolean() })

const stored: Fixture = { days: [], umpire: '', grounds: [], order: [], scorers: ['Cal Crane'], files: [] }

/**
 * The configuration is built anew at each render. Adding a scorer changes the values,
 * `onValuesChange` stores them here, and the next render lists `scorers.0` and `scorers.1`.
 * Without that way back the new entry would have no field.
 */
function ChoiceKinds({ readonly }: { readonly: boolean }) {
  const [{ scorers }, setValues] = useState(stored)
  // Ids of the scorers that count as already stored, kept apart from their names. At first 'c-17'
  // belongs to the single scorer in `stored`.
  const [storedScorers, setStoredScorers] = useState<(string | null)[]>(['c-17'])
  const config: FormConfigEntry<Fixture>[] = [
    { type: 'selectModal', identifier: 'format', label: 'Format', options: options('Ten10', 'Twenty20', 'Test') },
    {
      type: 'multiSelectModal',
      identifier: 'days',
      label: 'Days',
      options: options('Friday', 'Saturday', 'Sunday', 'Monday'),
    },
    {
      type: 'radio',
      identifier: 'isFriendly',
      label: 'Friendly match',
      options: [
        { id: 1, value: 'Yes' },
        { id: 0, value: 'No' },
      ],
    },
    {
      type: 'pill',
      identifier: 'ball',
      label: 'Ball',
      fieldProps: {
        data: [
          { key: 'red', title: 'Red' },
          { key: 'white', title: 'White' },
        ],
      },
    },
    { type: 'autoCompleteDropdown', identifier: 'umpire', label: 'Umpire', options: umpires },
    { type: 'multiSelectDropdown', identifier: 'grounds', label: 'Grounds', options: options('Oval', 'Green') },
    {
      type: 'dragger',
      identifier: 'order',
      title: 'Ties are broken by',
      draggerFieldHeight: 170,
      options: options('Wins', 'Run rate', 'Head to head'),
    },
    {
      renderType: 'section',
      renderTypeTitle: 'Scorers',
      innerConfig: [
        {
          type: 'fieldArray',
          identifier: 'scorers',
          fields: scorers.map((_, index) => ({
            type: 'textInput',
            identifier: `scorers.${index}`,
            label: `Scorer ${index + 1}`,
          })),
          formArrayProps: {
            showAddButton: true,
            addButtonTitle: 'Add Scorer',
            maxLength: 2,
            objectToBeAdded: '',
            enableDelete: true,
            deletableIds: storedScorers,
            deleteConfirmationModalDescription: 'Delete this scorer?',
            // The short wait imitates a service that takes time. The id is recorded only after it,
            // so a test that finds the id in `told.deleted` knows that the callback got that far.
            // Emptying the list then leaves no stored scorer to delete.
            deleteCallback: async (id) => {
              await new Promise((resolve) => setTimeout(resolve, 300))
              told.deleted.push(id)
              setStoredScorers([])
            },
          },
        },
      ],
    },
    { type: 'upload', identifier: 'files' },
  ]
  return (
    <FormComponent
      formConfig={config}
      initialValues={stored}
      validationSchema={fixtureRules}
      readonly={readonly}
      onValuesChange={(values) => {
        // Only the latest values are kept, while submissions and deletions are added to lists so
        // that their number can be checked.
        told.values = values
        setValues(values)
      }}
      onSubmit={(values) => told.submitted.push(values)}
    />
  )
}

/**
 * The value says whether the form is read only.
 */
const forms = { 'Text kinds': false, 'Choice kinds': false, 'Read only': true }

/**
 * "Choice kinds" and "Read only" use the same component. The `key` makes React build it afresh
 * when switching between them, so edits made in one do not show up in the other.
 */
function Forms() {
  const [shown, setShown] = useState<keyof typeof forms>('Text kinds')
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <HStack p={10} style={{ justifyContent: 'space-around' }}>
        {Object.keys(forms).map((name) => (
          <CustomButton key={name} type="link" title={name} onPress={() => setShown(name as keyof typeof forms)} />
        ))}
      </HStack>
      {shown === 'Text kinds' ? <TextKinds /> : <ChoiceKinds key={shown} readonly={forms[shown]} />}
    </Box>
  )
}

showPage(<Forms />)
