import { rcc, triggerForceUpdate } from '#/core/state/forceUpdate'
import { dispatch } from '#/core/state/storeRef'
import { waitHere } from '#/navigation/navigate'
import { bluetooth } from '#/platform/bluetooth'
import { connectAndSendToHC05, setBluetoothData, type MatchSession } from '#/scoring/engine'
import { setBluetoothError, setShowDevicesModal } from '#/scoring/engine/scoreboard/slices'

/** Keeps the scorer waiting meanwhile, and shows him the link that there is then. */
async function whileLinking(link: () => Promise<void>) {
  const linked = link()
  await waitHere(linked)
  await linked
  triggerForceUpdate([rcc.scoring.actionsScreen])
}

/** Links the scoreboard that was used last, or looks for others. What goes wrong is told in a dialog. */
export const linkScoreboard = (session: MatchSession) => whileLinking(() => connectAndSendToHC05(session))

export const closeDeviceList = () => dispatch(setShowDevicesModal(false))
export const closeLinkError = () => dispatch(setBluetoothError({ show: false, error: '' }))

/** Links the device that the scorer has picked. */
export const linkPickedScoreboard = (session: MatchSession, address: string, name: string) =>
  whileLinking(async () => {
    closeDeviceList()
    try {
      if (!(await bluetooth.isDeviceConnected(address))) await bluetooth.connectToDevice(address)
      if (!(await bluetooth.isDeviceConnected(address))) return
      setBluetoothData(session, { storedAddress: address, device: { name } })
    } catch (error) {
      console.log(`Error connecting to ${name}:`, error)
      dispatch(setBluetoothError({ show: true, error: `Error connecting to ${name}. Try reconnecting.` }))
    }
  })
