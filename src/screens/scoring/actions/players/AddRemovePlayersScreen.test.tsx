/*
 * Drives the screen that adds players through both team tabs and one save, and checks the single
 * request that comes out of it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'

import type { LiveMatchDetails } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { newMatch } from '#/scoring/engine/testing/scorer'
import { renderInApp } from '#/ui/testing'

import AddRemovePlayersScreen from './AddRemovePlayersScreen'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/ui/controls/dialogs/ShowToast', () => ({ ShowToast: jest.fn() }))
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
  useRoute: () => ({ params: { clubId: 12, matchId: 345 } }),
}))

test('players of both teams join together, and those who were picked and dropped again stay out', async () => {
  await newMatch({ size: 2, nonPlayingPlayers1: { 111: 'Ann', 112: 'Ben' }, nonPlayingPlayers2: { 211: 'Cal' } })
  renderInApp(<AddRemovePlayersScreen />)
  // Ann is pressed twice, so she is picked and dropped again, while the presses on Tigers and
  // Lions switch tabs in between. Each team ends up with one pick, Ben and Cal, which is why the
  // button says 1.
  for (const name of ['Ann', 'Ben', 'Tigers', 'Cal', 'Lions', 'Ann']) fireEvent.press(screen.getAllByText(name)[0]!)
  await act(async () => void fireEvent.press(screen.getAllByText('Add (1) player(s)')[0]!))
  expect(service.bodies<Partial<LiveMatchDetails>>('saveLiveMatchInfo')).toEqual([
    { matchID: 345, players1: ['101', '102', '112'], players2: ['201', '202', '211'] },
  ])
})
