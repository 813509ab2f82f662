/*
 * Checks what the header buttons do to navigation and that the online badge follows the store,
 * with navigation replaced by a mock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'

import { setNetInfo } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'

import { renderInApp } from '../../testing'
import { HeaderComponentV1 } from './HeaderComponentV1'
import { SecondaryHeaderComponent } from './SecondaryHeaderComponent'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables whose names
 * begin with `mock`. This one is read when a header renders, by which time it has been set.
 */
const mockGoBack = jest.fn()
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ goBack: mockGoBack }) }))
// The tests share one mock, so calls left from an earlier test would spoil the counts.
beforeEach(() => mockGoBack.mockClear())

test('the back button runs the action of its screen and then leaves the screen', () => {
  // The check inside the callback proves the order; the two after the press only prove that both
  // ran.
  const onBackPress = jest.fn(() => expect(mockGoBack).not.toHaveBeenCalled())
  renderInApp(<HeaderComponentV1 title="Toss" onBackPress={onBackPress} />)
  fireEvent.press(screen.getByLabelText('Back'))
  expect(onBackPress).toHaveBeenCalled()
  expect(mockGoBack).toHaveBeenCalled()
})

test('the badge follows the network', () => {
  renderInApp(<HeaderComponentV1 title="Toss" />)
  act(() => void dispatch(setNetInfo(true)))
  expect(screen.getByText('Online')).toBeOnTheScreen()
  act(() => void dispatch(setNetInfo(false)))
  expect(screen.getByText('Offline')).toBeOnTheScreen()
})

test.each([
  { onClick: undefined, disabled: false, goesBack: 1 },
  { onClick: undefined, disabled: true, goesBack: 0 },
  { onClick: () => {}, disabled: false, goesBack: 0 },
])('the close icon goes back unless it has another job or is off: %p', ({ goesBack, ...props }) => {
  renderInApp(<SecondaryHeaderComponent title="Extras" {...props} />)
  fireEvent.press(screen.getByLabelText('Close'))
  expect(mockGoBack).toHaveBeenCalledTimes(goesBack)
})
