import { act, fireEvent, screen } from '@testing-library/react-native'

import { store } from '#/app/store'
import type * as BluetoothDouble from '#/platform/__mocks__/bluetooth'
import { openSession, takeInHand } from '#/scoring/engine'
import { renderInApp } from '#/ui/testing'

import { ScoreboardDialogs } from './ScoreboardDialogs'
import { linkScoreboard } from './scoreboardLink'

const session = () => openSession({ clubId: 12, matchId: 345 })

jest.mock('#/platform/bluetooth')
const { phone } = jest.requireMock<typeof BluetoothDouble>('#/platform/bluetooth')

const board = { address: '98:D3', name: 'HC-05', type: 'CLASSIC' }
const options = () => session().actions.actionsData

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  store.dispatch({ type: 'RESET' })
  takeInHand(session())
  phone.nearby = [{ address: '00:01', name: 'Headphones', type: 'LE' }, board]
  await linkScoreboard(session())
  renderInApp(<ScoreboardDialogs />)
})

/** Presses a button, and lets the phone do what it asks for. */
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)))

test('the scorer picks the scoreboard among the devices with a serial link', async () => {
  phone.reachable = [board.address]
  expect(screen.queryByText('Headphones')).toBeNull()
  await press('HC-05')
  expect(options()).toMatchObject({ isDeviceConnected: true, blutoothDeviceName: 'HC-05' })
  expect(screen.queryByText('Select Device')).toBeNull()
  expect(store.getState().loader.loading).toBe(false)
})

test('a scoreboard out of reach can be tried again or left', async () => {
  Object.assign(phone, { reachable: [], connected: [] })
  await press('HC-05')
  screen.getByText('Error connecting to HC-05. Try reconnecting.')
  await press('Try Again')
  await press('HC-05')
  await press('Cancel')
  expect(screen.queryByText('Connection Error')).toBeNull()
})
