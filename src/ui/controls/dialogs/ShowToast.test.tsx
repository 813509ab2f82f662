/*
 * Checks which messages ShowToast shows, drops or replaces, with fake timers in charge of the
 * clock.
 */
import { act, screen } from '@testing-library/react-native'

import { renderInApp } from '../../testing'
import { ShowToast } from './ShowToast'

beforeEach(() => jest.useFakeTimers())
// ShowToast remembers its last message in the module, which the tests share, so pending timers run
// out before the next one starts.
afterEach(() => act(() => jest.runAllTimers()))

const show = (title: string) => act(() => ShowToast({ title }))

test('drops what follows at once, and shows the next message once the first has been read', () => {
  renderInApp(<></>)
  show('first')
  show('second')
  expect(screen.getByText('first')).toBeOnTheScreen()
  expect(screen.queryByText('second')).toBeNull()

  // 1500 ms is past the 1000 ms in which a follower is dropped.
  act(() => jest.advanceTimersByTime(1500))
  show('third')
  expect(screen.getByText('third')).toBeOnTheScreen()
  expect(screen.queryByText('first')).toBeNull()
  // The first one's time is over, and not the third one's.
  act(() => jest.advanceTimersByTime(3000))
  expect(screen.getByText('third')).toBeOnTheScreen()
})

test('tells a failure, and what comes after it, also while another message shows', () => {
  renderInApp(<></>)
  show('A code was sent.')
  act(() => ShowToast({ title: 'The code is not valid.', variant: 'Error' }))
  expect(screen.getByText('The code is not valid.')).toBeOnTheScreen()
  // A success right after a failure still shows, because the message before it was an Error.
  show('Saved')
  expect(screen.getByText('Saved')).toBeOnTheScreen()
})

test('a message that could not be shown does not silence the next ones', () => {
  renderInApp(<></>)
  const broken = {
    show: () => {
      throw new Error('no screen')
    },
  }
  // The error reaches the caller, but the lost message is forgotten first; otherwise "next" would
  // be dropped as following at once.
  expect(() => ShowToast({ title: 'lost', toast: broken })).toThrow('no screen')
  show('next')
  expect(screen.getByText('next')).toBeOnTheScreen()
})
