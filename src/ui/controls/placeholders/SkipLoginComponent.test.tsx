/*
 * Checks that one press ends guest mode both in the running store and in what is kept on the
 * device.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { setSkipLoginInStore } from '#/core/session/loginSlice'
import { dispatch, getState } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'

import { renderInApp } from '../../testing'
import { SkipLoginComponent } from './SkipLoginComponent'

test('a guest who wants to log in is no guest any more, also after a restart', () => {
  // Both places start out as guest; otherwise the checks below could pass without the press
  // clearing anything.
  storeValueForKey('skipLogin', 'true')
  dispatch(setSkipLoginInStore(true))
  renderInApp(<SkipLoginComponent />)
  fireEvent.press(screen.getByText('Please click here to login and continue'))
  expect(getStoredValueForKey('skipLogin')).toBe('')
  expect(getState().login.skipLogin).toBe(false)
})
