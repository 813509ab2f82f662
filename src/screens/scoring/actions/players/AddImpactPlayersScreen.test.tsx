/*
 * Renders the substitution screen against a fake service and checks that saving with a batter or
 * bowler preselected only raises a dialog, which OK closes without a request having gone out.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { service } from '#/scoring/engine/testing/fakeService'
import { newMatch, open } from '#/scoring/engine/testing/scorer'
import { renderInApp } from '#/ui/testing'

import AddImpactPlayersScreen from './AddImpactPlayersScreen'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => ({ params: { clubId: 12, matchId: 345 } }),
}))

test('who bats or bowls stays, and the scorer can choose again', async () => {
  await newMatch({ nonPlayingPlayers1: { 112: 'Ben' } })
  await open()
  renderInApp(<AddImpactPlayersScreen />)
  // Nothing is picked by hand, so the screen proposes the first entry of each list, and the first
  // of the eleven is in the middle.
  fireEvent.press(screen.getByText('Save'))
  fireEvent.press(screen.getByText('OK'))
  expect(screen.queryByText(/cannot be substituted out/)).toBeNull()
  expect(service.bodies('saveLiveMatchInfo')).toEqual([])
})
