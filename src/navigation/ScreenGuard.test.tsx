/*
 * Tests ScreenGuard with a child that throws until its data is there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import { reportCrash } from '#/platform/crashReports'

import { ScreenGuard } from './ScreenGuard'

jest.mock('#/platform/crashReports', () => ({ reportCrash: jest.fn() }))

test('a screen that fails is reported, leaves the others standing and can be tried again', () => {
  // React logs render errors even when a boundary catches them; the mock keeps them out of the
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  // Broken reads this object on each render, so filling in `rows` later mends it for the retry.
  const answer: { rows?: string[] } = {}
  const Broken = () => <Text>{answer.rows!.join()}</Text>
  render(
    <>
      <Text>3/0 (0.3)</Text>
      <ScreenGuard>
        <Broken />
      </ScreenGuard>
    </>,
  )
  expect(screen.getByText('3/0 (0.3)')).toBeOnTheScreen()
  expect(reportCrash).toHaveBeenCalledTimes(1)

  answer.rows = ['Lions']
  expect(screen.getByText('Something went wrong, please try again')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('Try again'))
  expect(screen.getByText('Lions')).toBeOnTheScreen()
})
