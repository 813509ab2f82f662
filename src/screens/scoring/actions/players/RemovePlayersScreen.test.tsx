/*
 * Ticks players of both teams on the removal screen and checks that the one request sent lists
 * those who stay.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import type { LiveMatchDetails } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { newMatch, open } from '#/scoring/engine/testing/scorer'
import { renderInApp } from '#/ui/testing'

import RemovePlayersScreen from './RemovePlayersScreen'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/ui/controls/dialogs/ShowToast', () => ({ ShowToast: jest.fn() }))
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => ({ params: { clubId: 12, matchId: 345 } }),
}))

test('all stay but those who are ticked in the end; who stands in the middle is not offered', async () => {
  await newMatch({ size: 4 })
  await open()
  renderInApp(<RemovePlayersScreen />)
  // Two teams of four make eight, and the two batters and the bowler are left out: 8 - 3 = 5.
  expect(screen.getAllByRole('checkbox')).toHaveLength(5)
  expect(screen.queryByText('A1')).toBeNull()
  // A4 is pressed twice and so stays; only A3 and B4 leave.
  for (const name of ['A3', 'B4', 'A4', 'A4']) fireEvent.press(screen.getByText(name))
  fireEvent.press(screen.getByText('Done'))
  await screen.findByText('Done')
  expect(service.bodies<Partial<LiveMatchDetails>>('saveLiveMatchInfo')).toEqual([
    { matchID: 345, players1: ['101', '102', '104'], players2: ['201', '202', '203'] },
  ])
})
