/*
 * Presses buttons, options and backdrops of the dialogs and compares the callbacks that ran, in
 * their order, with what is expected. A test that watches callbacks hands named ones from
 * `recorder` to the dialog and reads the shared `calls` list afterwards. The modals are shown by
 * their `showModal` prop, so a test opens or shuts them by rendering again, while the action sheet
 * is opened through its ref and goes away by itself. Its closing takes time, which the tests step
 * through with fake timers.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import { createRef } from 'react'
import { Platform, ScrollView, StyleSheet } from 'react-native'

import { renderInApp } from '../../testing'
import { ActionSheetComponent, type ActionSheetHandle } from './ActionSheetComponent'
import { InfoModal } from './InfoModal'
import { ModalComponent } from './ModalComponent'
import { SelectModalComponent } from './SelectModalComponent'

// Has to run before a dialog is rendered, or its timers would be real ones that
// `advanceTimersByTime` can't move.
beforeEach(() => jest.useFakeTimers())

/** Callbacks that write down their names in the order in which they are called. */
function recorder() {
  const calls: unknown[] = []
  return {
    calls,
    // A truthy argument is kept beside the name, as in ['ok', option]. A missing or falsy one
    // leaves the bare name, so these cases look alike in `calls`.
    record: (name: string) => (argument?: unknown) => void calls.push(argument ? [name, argument] : name),
  }
}
const press = (text: string) => fireEvent.press(screen.getByText(text))
/** A press beside the modal or sheet, on what it covers. */
const pressBeside = () => fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
/**
 * The ids are the numbers 1 to 3, so `teams[1]` is { id: 2, value: 'Tigers' }.
 */
const teams = ['Lions', 'Tigers', 'Hawks'].map((value, index) => ({ id: index + 1, value }))

describe.each(['ios', 'android'] as const)('a modal on %s', (system) => {
  beforeEach(() => void jest.replaceProperty(Platform, 'OS', system))
  // Gives `Platform.OS` its own value back, which the tests after this block rely on.
  afterEach(() => jest.restoreAllMocks())

  test('reports what is pressed and never closes itself', () => {
    const { calls, record } = recorder()
    renderInApp(
      <ModalComponent
        showModal
        headerTitle="Toss"
        onClose={record('close')}
        onClickOk={record('ok')}
        onClickCancel={record('cancel')}
      />,
    )
    press('Cancel')
    press('Save')
    pressBeside()
    fireEvent.press(screen.getByLabelText('Close'))
    // The backdrop and the close icon both report 'close'. Since nothing here changes `showModal`,
    // the title must still be there after four presses.
    expect(calls).toEqual(['cancel', 'ok', 'close', 'close'])
    expect(screen.getByText('Toss')).toBeOnTheScreen()
  })

  test('shows another modal that its content opens', () => {
    renderInApp(
      <ModalComponent showModal headerTitle="Player">
        <SelectModalComponent showModal headerTitle="Team" data={teams} />
      </ModalComponent>,
    )
    // The inner modal may hide the outer one from accessibility queries, so the outer title is
    // looked for among hidden elements too.
    expect(screen.getByText('Player', { includeHiddenElements: true })).toBeOnTheScreen()
    expect(screen.getByText('Team')).toBeOnTheScreen()
  })

  test('leaves no tap to the list that opens it, which would only close the keyboard', () => {
    renderInApp(
      <ScrollView testID="list">
        <ModalComponent showModal headerTitle="Player" />
      </ScrollView>,
    )
    // Shows first that the modal is rendered at all. Without this the next check would also pass
    // for a modal that is missing.
    expect(screen.getByText('Player')).toBeOnTheScreen()
    expect(within(screen.getByTestId('list', { includeHiddenElements: true })).queryByText('Player')).toBeNull()
  })
})

test('a message has one button, unless its caller wants two', () => {
  // A cancel callback alone doesn't bring the button; `disableCancelButton={false}` does.
  const { rerender } = renderInApp(<InfoModal showModal description="Offline" onClickCancel={() => {}} />)
  expect(screen.queryByText('Cancel')).toBeNull()
  rerender(<InfoModal showModal description="Offline" disableCancelButton={false} />)
  expect(screen.getByText('Cancel')).toBeOnTheScreen()
})

describe('a list to choose from', () => {
  test.each([
    { options: 0, disableFooter: true, high: 110 },
    { options: 3, disableFooter: true, high: 184 },
    { options: 3, disableFooter: false, high: 254 },
  ])('with $options options is $high high (no footer: $disableFooter)', ({ options, disableFooter, high }) => {
    renderInApp(
      <SelectModalComponent
        showModal
        data={teams.slice(0, options)}
        disableFooter={disableFooter}
        contentStyle={{ width: '70%', maxHeight: '50%' }}
      />,
    )
    // The height follows from the content: three options need 184 and a footer adds 70, which
    // makes 254. The caller's width is kept, but its `maxHeight` of 50% gives way to 80%.
    expect(StyleSheet.flatten(screen.UNSAFE_getByProps({ role: 'dialog' }).props.style)).toMatchObject({
      width: '70%',
      height: high,
      maxHeight: '80%',
    })
    expect(!!screen.queryByText('No Data Found')).toBe(options === 0)
  })

  test('closes before it reports the tapped option', () => {
    const { calls, record } = recorder()
    renderInApp(<SelectModalComponent showModal data={teams} onClose={record('close')} onClickOk={record('ok')} />)
    press('Tigers')
    // The order matters to a caller that opens something else in `onClickOk`: its close handler
    // has already run by then.
    expect(calls).toEqual(['close', ['ok', teams[1]]])
  })

  test('with a footer reports the last marked option, and only on Save', () => {
    const { calls, record } = recorder()
    renderInApp(
      <SelectModalComponent
        showModal
        disableFooter={false}
        data={teams}
        onClose={record('close')}
        onClickOk={record('ok')}
      />,
    )
    // Nothing is marked yet, so this Save must report nothing. The two taps after it only move the
    // mark, from Lions to Hawks.
    press('Save')
    press('Lions')
    press('Hawks')
    expect(calls).toEqual([])
    press('Save')
    expect(calls).toEqual([['ok', teams[2]]])
  })

  test('forgets when it closes what was marked and not saved', () => {
    const { calls, record } = recorder()
    // Both states come from one function, so rendering again updates the same component and its
    // state could survive the closing.
    const list = (isOpen: boolean) => (
      <SelectModalComponent
        showModal={isOpen}
        disableFooter={false}
        data={teams}
        value={teams[1]}
        onClickOk={record('ok')}
      />
    )
    const { rerender } = renderInApp(list(true))
    press('Lions')
    rerender(list(false))
    rerender(list(true))
    press('Save')
    // Lions was marked but not saved, so the reopened list starts again from `value`, which is
    // Tigers.
    expect(calls).toEqual([['ok', teams[1]]])
  })

  test('tells the number 1 from the text "1"', () => {
    // The name matches the first team as well, so this fails if options are compared loosely or by
    // their text.
    renderInApp(<SelectModalComponent showModal data={teams} value={{ id: '1', value: 'Lions' }} />)
    expect(screen.queryByRole('radio', { checked: true })).toBeNull()
  })
})

describe('an action sheet', () => {
  const open = () => {
    const { calls, record } = recorder()
    const sheet = createRef<ActionSheetHandle>()
    renderInApp(
      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={[{ title: 'Score', action: record('score') }]}
        onClose={record('onClose')}
        handleClose={record('handleClose')}
      />,
    )
    expect(screen.queryByText('Score')).toBeNull()
    // The ref changes state from outside an event, so `act` is needed to have the sheet rendered
    // before the test goes on.
    act(() => sheet.current?.open())
    // This is the array the callbacks keep writing to, so a test sees later calls in it without
    // asking again.
    return calls
  }

  test('runs the action a moment after it began to close', () => {
    const calls = open()
    press('Score')
    // After 99 ms the closing is reported but the action still waits. The next step brings the
    // total to 1099 ms, by which time both the action and the closing are over.
    act(() => jest.advanceTimersByTime(99))
    expect(calls).toEqual(['handleClose'])
    act(() => jest.advanceTimersByTime(1000))
    expect(calls).toEqual(['handleClose', 'score'])
    expect(screen.queryByText('Score')).toBeNull()
  })

  test('tells when it is dismissed', () => {
    const calls = open()
    pressBeside()
    act(() => jest.advanceTimersByTime(1000))
    // A dismissal reports `onClose` and then `handleClose`, whereas choosing an action reports
    // `handleClose` alone.
    expect(calls).toEqual(['onClose', 'handleClose'])
    expect(screen.queryByText('Score')).toBeNull()
  })
})
