/*
 * Checks, with the native picker mocked, that a redrawn Android dialog is opened once and still
 * calls the newest handler.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { render } from '@testing-library/react-native'

import { DateTimeModal } from './DateTimeModal.android'

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}))

test("Android's dialog stays as it is when the form is drawn again, and answers that form", () => {
  const { open } = jest.mocked(DateTimePickerAndroid)
  const [before, after] = [jest.fn(), jest.fn()]
  const dialog = (onConfirm: () => void) => (
    <DateTimeModal mode="date" value={new Date()} onConfirm={onConfirm} onCancel={() => {}} />
  )
  const { rerender } = render(dialog(before))
  rerender(dialog(after))
  expect(open).toHaveBeenCalledTimes(1)

  // Months count from zero, so this is 17 May 2026.
  const picked = new Date(2026, 4, 17)
  // Answers through the handler given at the one opening, which came before the second draw.
  open.mock.lastCall![0].onValueChange!({} as never, picked)
  expect(before).not.toHaveBeenCalled()
  expect(after).toHaveBeenCalledWith(picked)
})
