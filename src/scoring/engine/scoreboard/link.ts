import { dispatch } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import {
  bluetooth,
  requestAccessFineLocationPermission,
  requestBluetoothPermissions,
  type BluetoothDevice,
} from '#/platform/bluetooth'
import { withinTime } from '#/platform/withinTime'

import { storeBluetoothActions } from '../options'
import { isLeft } from '../inHand'
import type { MatchSession } from '../session'
import { scoreboardLines } from './feed'
import { setBluetoothDevices, setBluetoothError, setShowDevicesModal } from './slices'

/** The link to an LED scoreboard, a serial one over Bluetooth. */

/** Keeps, for the match and for the next time, that its scoreboard is linked. */
export function setBluetoothData(
  session: MatchSession,
  { storedAddress, device }: { storedAddress: string; device: Pick<BluetoothDevice, 'name'> },
) {
  storeValueForKey('connectToScoreboard', JSON.stringify(true))
  storeValueForKey('blutoothAddress', storedAddress)
  storeBluetoothActions(session, {
    enableConnectToScoreboard: true,
    isDeviceConnected: true,
    blutoothAddress: storedAddress,
    blutoothDeviceName: device.name,
  })
}

/** The match has no scoreboard now. Which one it was stays known, so that it can be linked again. */
export const clearBluetoothData = (session: MatchSession) =>
  storeBluetoothActions(session, {
    enableConnectToScoreboard: false,
    isDeviceConnected: false,
    blutoothAddress: '',
    blutoothDeviceName: '',
  })

/** Gives up the match's scoreboard, and tells its scorer why. */
function giveUp(session: MatchSession, reason: string, error: unknown) {
  console.log(reason, error)
  clearBluetoothData(session)
  if (!isLeft(session)) dispatch(setBluetoothError({ show: true, error: reason }))
}

/** Its message is for the scorer. */
class LinkError extends Error {}

async function switchBluetoothOn() {
  await bluetooth.requestBluetoothEnabled().catch(() => {
    throw new LinkError('Failed to enable Bluetooth. Please enable it manually')
  })
  if (!(await bluetooth.isBluetoothEnabled())) {
    throw new LinkError('Bluetooth needs to be enabled to connect to the scoreboard.')
  }
}

async function findPairedScoreboard() {
  const lastAddress = getStoredValueForKey('blutoothAddress')
  const devices = lastAddress ? await bluetooth.getBondedDevices() : []
  return devices.find(({ address, bonded }) => bonded && address === lastAddress)
}

/** A search never ends when the phone is locked or another app opens meanwhile. */
const LONGEST_SEARCH = 20_000

/** Opens the picker with the devices nearby; the one that the scorer picks is then linked. */
async function offerDevicesNearby() {
  if (!(await requestAccessFineLocationPermission())) {
    throw new LinkError('Location permission is required for discovering nearby devices.')
  }
  const devices = await withinTime(LONGEST_SEARCH, bluetooth.startDiscovery())
  dispatch(setBluetoothDevices({ devices: devices.map(({ address, name, type }) => ({ address, name, type })) }))
  dispatch(setShowDevicesModal(true))
}

async function link(session: MatchSession, isSilent: boolean) {
  // Without it the system doesn't even switch Bluetooth on.
  if (!(await requestBluetoothPermissions())) {
    throw new LinkError('Bluetooth permission is required to connect to the scoreboard.')
  }
  if (!(await bluetooth.isBluetoothEnabled())) {
    clearBluetoothData(session)
    await switchBluetoothOn()
  }
  const device = await findPairedScoreboard()
  if (device) {
    const { address } = device
    try {
      if (!(await bluetooth.isDeviceConnected(address))) await bluetooth.connectToDevice(address)
    } catch {
      clearBluetoothData(session)
      throw new LinkError('Error connecting to device. Try reconnecting.')
    }
    setBluetoothData(session, { storedAddress: address, device })
  } else if (!isSilent) {
    await offerDevicesNearby()
  }
}

/**
 * Links the match to the scoreboard used last, if it is paired with the phone, else to one that the scorer picks.
 * With `showDevicesModal` false it only tries the first and reports nothing.
 */
export async function connectAndSendToHC05(session: MatchSession, { showDevicesModal = true } = {}) {
  try {
    await link(session, !showDevicesModal)
  } catch (error) {
    if (!showDevicesModal) return
    const reason = error instanceof LinkError && error.message
    giveUp(session, reason || 'Bluetooth error occurred. Try reconnecting to scoreboard.', error)
  }
}

const boardAddress = (session: MatchSession) => session.actions.actionsData.blutoothAddress ?? ''

/** The lines of one feed must not mix with those of the next. */
let lastFeed = Promise.resolve()

/** Shows the score of this moment on the scoreboard. */
export function sendScoreToScoreboard(session: MatchSession) {
  // What comes late of a match that the scorer has left isn't shown.
  if (isLeft(session)) return lastFeed
  const address = boardAddress(session)
  try {
    const lines = scoreboardLines(session)
    lastFeed = lastFeed.then(() => write(lines, address, session))
  } catch (error) {
    giveUp(session, 'Failed to build and send scoreboard strings', error)
  }
  return lastFeed
}

async function write(lines: string[], address: string, session: MatchSession) {
  const isGivenUp = boardAddress(session) !== address
  if (isGivenUp) return
  try {
    for (const text of lines) await bluetooth.writeToDevice(address, text)
  } catch (error) {
    giveUp(session, 'Failed to send score to scoreboard. Try reconnecting.', error)
  }
}
