/*
 * Renders the about page over a stubbed fetch and checks which role goes along when a league is
 * pressed. The signed-in user is 7 in both cases: on profile 7 the role "Playing" reaches
 * openScreen, on profile 8 it is undefined.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Provider } from 'react-redux'

import type { UserDetails } from '#/api/people'
import { store } from '#/app/store'
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { openScreen } from '#/navigation/navigate'

import { AboutScreen } from './AboutScreen'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/navigation/navigate', () => ({ openScreen: jest.fn() }))

const leagues = [{ clubId: 12, clubName: 'Riverside', role: 'Playing' }]

test.each([
  ['his own', 7, 'Playing'],
  ["somebody else's", 8, undefined],
])('a league on %s profile opens with the role that the user has in it', async (_, userId, role) => {
  // Whatever the page asks for gets this same body, so it has to draw even where the answer holds
  // leagues and not figures.
  global.fetch = async () =>
    ({ ok: true, status: 200, json: async () => ({ responseState: true, data: leagues }) }) as Response
  // Has to come before the render, since the page compares the signed-in id with that of the
  // profile.
  store.dispatch(setLoginDetails({ userId: 7 } as LoginDetails))
  render(
    <Provider store={store}>
      <AboutScreen ref={createRef()} ids={{ userId }} user={{ userId } as UserDetails} playerId={userId} />
    </Provider>,
  )
  fireEvent.press(await screen.findByText('Riverside'))
  expect(openScreen).toHaveBeenLastCalledWith('LeagueTabs', { clubId: 12, role })
})
