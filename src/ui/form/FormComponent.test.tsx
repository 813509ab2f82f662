/*
 * Tests the form as its users and owners meet it: fields are pressed and filled on a drawn screen,
 * and the outcome is read from the texts, the callbacks and the form's handle. Several tests wrap
 * the form in a small `Screen` that keeps state, because the behaviour in question appears only
 * when the owner draws again with what the form reported. Where something must not happen,
 * `settle` first gives late work the time to show itself.
 */
import { act, fireEvent, screen, waitFor, waitForElementToBeRemoved } from '@testing-library/react-native'
import { useState } from 'react'
import { object, string } from 'yup'

import { renderInApp } from '../testing'
import { CheckboxField } from './fields/CheckboxField'
import { FormComponent, type FormComponentProps, type FormHandle } from './FormComponent'

// A mock that draws nothing but counts its calls, which tells whether a checkbox field was drawn
// again.
jest.mock('./fields/CheckboxField', () => ({ CheckboxField: jest.fn(() => null) }))
// Becomes a plain element, so a test can read its `source` and call its handlers as the phone
// would.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))

interface Match {
  venue?: string
  toss?: number
  result?: number
  ball?: string
  umpires: { id: string; name: string }[]
}

/**
 * Has no `venue` key at all, so the required rule is tested against a missing value rather than an
 * empty one.
 */
const noMatch: Match = { umpires: [] }
const venue = { type: 'textInput', identifier: 'venue', label: 'Venue' } as const
const rules = object({ venue: string().required('Venue is required') })

const drawForm = (props: Partial<FormComponentProps<Match>>) =>
  renderInApp(<FormComponent formConfig={[venue]} initialValues={noMatch} validationSchema={rules} {...props} />)

/** Gives whatever is under way the time to end. */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)))
/**
 * `getByText` throws unless exactly one element has the text, so each press also checks that its
 * target is there once.
 */
const press = (text: string) => fireEvent.press(screen.getByText(text))

// The owner holds the busy flag, as the guard works through `isButtonDisabled` and
// `setIsButtonDisabled`. If a refused submit left it set, the later presses would never reach
// `onSubmit`.
test('the guard against a second submit opens again when the values are refused', async () => {
  const onSubmit = jest.fn()
  function Screen() {
    const [isBusy, setIsBusy] = useState(false)
    return (
      <FormComponent<Match>
        formConfig={[venue]}
        initialValues={noMatch}
        validationSchema={rules}
        isButtonDisabled={isBusy}
        setIsButtonDisabled={setIsBusy}
        onSubmit={onSubmit}
      />
    )
  }
  renderInApp(<Screen />)
  press('Submit')
  // The value isn't in the record at all, and yet its message must show.
  await screen.findByText('Venue is required')
  expect(onSubmit).not.toHaveBeenCalled()

  press('Venue')
  fireEvent.changeText(screen.getByLabelText('Venue'), 'The Oval')
  await waitForElementToBeRemoved(() => screen.queryByText('Venue is required'))
  press('Submit')
  // Follows the first press with no wait between them, so it arrives while that submit is still
  // under way.
  press('Submit')
  await waitFor(() => expect(onSubmit).toHaveBeenCalled())
  // `waitFor` ends at the first call; without this pause a second one could come after the count
  // and go unnoticed.
  await settle()
  expect(onSubmit.mock.calls).toEqual([[{ venue: 'The Oval', umpires: [] }]])
})

// `setValues` makes `Screen` draw anew at each change, with a new config and a new `ball` object.
// The checkbox must stay undrawn even so, which comparing configs by identity alone would not
// achieve.
test('a letter draws its own field anew and no other one', async () => {
  function Screen() {
    const [, setValues] = useState(noMatch)
    const ball = { type: 'checkbox', identifier: 'ball' } as const
    return (
      <FormComponent<Match>
        formConfig={[venue, { renderType: 'section', innerConfig: [ball] }]}
        initialValues={noMatch}
        onValuesChange={setValues}
      />
    )
  }
  renderInApp(<Screen />)
  press('Venue')
  await settle()
  // Forgets the draws of mounting and of the press, so that only those caused by the letter count.
  jest.mocked(CheckboxField).mockClear()
  fireEvent.changeText(screen.getByLabelText('Venue'), 'T')
  await settle()
  // Shows that the letter did arrive; otherwise the next check would pass for a form that did
  // nothing.
  expect(screen.getByLabelText('Venue')).toHaveProp('value', 'T')
  expect(CheckboxField).not.toHaveBeenCalled()
})

test('fields that choose their defaults together leave no message behind', async () => {
  const options = [
    { id: 1, value: 'Yes' },
    { id: 0, value: 'No' },
  ]
  const onValuesChange = jest.fn()
  drawForm({
    formConfig: [
      { type: 'radio', identifier: 'toss', label: 'Toss', options },
      { type: 'radio', identifier: 'result', label: 'Result', options },
    ],
    validationSchema: object({ toss: string().required('Toss?'), result: string().required('Result?') }),
    onValuesChange,
  })
  await settle()
  // Both radios take their first option, the one with id 1, and neither default may overwrite the
  // other.
  expect(onValuesChange).toHaveBeenLastCalledWith({ toss: 1, result: 1, umpires: [] })
  // Only the two messages end in a question mark; the labels "Toss" and "Result" don't match.
  expect(screen.queryByText(/\?$/)).toBeNull()
})

test('the handle always has the present values, also those of new initial values', async () => {
  let form: FormHandle<Match> | undefined
  const getFormRef = (handle: FormHandle<Match>) => (form = handle)
  const { rerender } = drawForm({ getFormRef })
  // The errors are in the handle before anything is pressed or submitted.
  await waitFor(() => expect(form?.errors).toEqual({ venue: 'Venue is required' }))

  await act(async () => void form!.setFieldValue('venue', 'The Oval'))
  expect([form!.values.venue, form!.errors]).toEqual(['The Oval', {}])

  rerender(
    <FormComponent formConfig={[venue]} initialValues={{ ...noMatch, venue: 'Lord’s' }} getFormRef={getFormRef} />,
  )
  // Waits until the new value is drawn, so the handle is read after the form has taken it over.
  await screen.findByText('Lord’s')
  expect(form!.values.venue).toBe('Lord’s')
})

test('pills show the value that the form starts again with', async () => {
  const data = ['Red', 'White'].map((title) => ({ key: title.toLowerCase(), title }))
  const formConfig = [{ type: 'pill', identifier: 'ball', label: 'Ball', fieldProps: { data } } as const]
  const chosen = () => screen.getByRole('tab', { selected: true })
  const { rerender } = drawForm({ formConfig })
  // With no `ball` in the values the first pill is the chosen one.
  expect(chosen()).toHaveTextContent('Red')
  rerender(<FormComponent formConfig={formConfig} initialValues={{ ...noMatch, ball: 'white' }} />)
  await settle()
  expect(chosen()).toHaveTextContent('White')
})

describe('a list of fields', () => {
  const umpires = ['Ann', 'Ben', 'Cal'].map((name) => ({ id: name.toLowerCase(), name }))

  // `Screen` keeps the reported values and builds one field per umpire from them, so the list of
  // fields shrinks with the array. There is one deletable id for three rows: the first row counts
  // as stored and asks before it goes, while the second goes at once.
  function drawUmpires(deleteCallback: (id: string | number) => Promise<unknown>) {
    const onRemoved = jest.fn()
    function Screen() {
      const [match, setMatch] = useState<Match>({ umpires })
      return (
        <FormComponent<Match>
          initialValues={{ umpires }}
          onValuesChange={setMatch}
          formConfig={[
            {
              type: 'fieldArray',
              identifier: 'umpires',
              fields: match.umpires.map(({ name }, index) => ({
                type: 'autoCompleteDropdown',
                identifier: `umpires.${index}.id`,
                label: `Umpire ${index + 1}`,
                initialValue: name,
                options: [{ id: 'dan', value: 'Dan' }],
              })),
              formArrayProps: {
                enableDelete: true,
                deletableIds: [7],
                deleteCallback,
                deleteCallbackWithoutConfirmation: onRemoved,
              },
            },
          ]}
        />
      )
    }
    renderInApp(<Screen />)
    // Looks the icons up at each call, since a deletion changes which rows there are.
    return { onRemoved, icon: (row: number) => screen.getAllByLabelText('Delete')[row]! }
  }
  // The names come in this fixed order, whatever their order on the screen.
  const shown = () => ['Ann', 'Ben', 'Cal', 'Dan'].filter((name) => screen.queryByText(name))

  // An answer of false and a rejected promise must end alike: the item stays and the warning
  // remains open until it is cancelled.
  test.each([
    ['answers false', async () => false],
    ['fails', () => Promise.reject(new Error('No network'))],
  ])('keeps a stored item when its deletion %s', async (_, deleteCallback) => {
    const { icon } = drawUmpires(deleteCallback)
    fireEvent.press(icon(0))
    press('Delete')
    await settle()
    expect(shown()).toEqual(['Ann', 'Ben', 'Cal'])
    expect(screen.getByText('Warning')).toBeTruthy()
    press('Cancel')
    expect(screen.queryByText('Warning')).toBeNull()
  })

  // Choosing Dan in Ben's row gives Ann, Dan, Cal. Deleting row 1 moves Cal from index 2 to 1,
  // where the field must show Cal and not what the deleted row had chosen.
  test('deletes what is not stored at once, and the others keep what they show', async () => {
    const deleteCallback = jest.fn()
    const { icon, onRemoved } = drawUmpires(deleteCallback)
    press('Ben')
    press('Dan')
    expect(shown()).toEqual(['Ann', 'Cal', 'Dan'])
    fireEvent.press(icon(1))
    await settle()
    expect(shown()).toEqual(['Ann', 'Cal'])
    expect(onRemoved).toHaveBeenCalledWith()
    expect(deleteCallback).not.toHaveBeenCalled()
  })
})

test('formatted text is there again when the phone has ended the page in which it is written', async () => {
  drawForm({ formConfig: [{ type: 'textEditor', identifier: 'venue', label: 'Venue' }] })
  const page = () => screen.getByLabelText('Venue')
  const first = (await screen.findByLabelText('Venue')).props.source.html
  await act(async () => page().props.onMessage({ nativeEvent: { data: '<p>The Oval</p>' } }))
  // What is written must not change the source, because a new one would load the page again under
  // the writer's hands.
  expect(page().props.source.html).toBe(first)
  await act(async () => page().props.onRenderProcessGone())
  // Only after the page's process has ended does the source take up the latest text.
  expect(page().props.source.html).toContain('The Oval')
})
