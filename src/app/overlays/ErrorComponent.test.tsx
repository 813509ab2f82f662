/*
 * Draws the dialog over the real store, fills the error state through its actions and checks what
 * a press outside and a press on the button do. Since `isOpen` is mocked as true, the title alone
 * decides on the way back.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { setError, setErrorTitle, setIsErrorModalOpen } from '#/core/state/appSlices'
import { backToHub } from '#/navigation/navigate'
import { renderInApp } from '#/ui/testing'

import { store } from '../store'
import { ErrorComponent } from './ErrorComponent'

jest.mock('#/navigation/navigate', () => ({ backToHub: jest.fn(), isOpen: () => true }))

test.each([
  ['Oops!!!', 0],
  // The match belongs to another scorer now.
  ['Scorer Changed', 1],
])('"%s" waits for its button, and leads back to the matches %d times', (title, returns) => {
  store.dispatch(setErrorTitle(title))
  store.dispatch(setError('Please try again'))
  store.dispatch(setIsErrorModalOpen(true))
  renderInApp(<ErrorComponent />)
  // The backdrop is hidden from accessibility queries, so it must be asked for explicitly.
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
  expect(screen.getByText('Please try again')).toBeTruthy()

  fireEvent.press(screen.getByText('Ok'))
  expect(screen.queryByText('Please try again')).toBeNull()
  expect(store.getState().error).toEqual({ error: '', errorTitle: 'Error!', isErrorModalOpen: false })
  expect(backToHub).toHaveBeenCalledTimes(returns)
})
