export { noBluetooth as bluetooth } from './bluetoothTypes'
export type { BluetoothDevice } from './bluetoothTypes'

/**
 * Granted without asking, yet the operations of `noBluetooth` still reject.
 */
export const requestBluetoothPermissions = async () => true

export const requestAccessFineLocationPermission = async () => false
