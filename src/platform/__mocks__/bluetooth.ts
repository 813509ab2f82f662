import type { Bluetooth, BluetoothDevice } from '../bluetoothTypes'

/** Stands in for the phone and the devices around it, and keeps what was written. Tests set what they need. */
export const phone = {
  isEnabled: true,
  allowsBluetooth: true,
  allowsLocation: true,
  bonded: [] as BluetoothDevice[],
  nearby: [] as BluetoothDevice[],
  /** Addresses that can be reached. */
  reachable: [] as string[],
  connected: [] as string[],
  written: [] as string[],
}

export const bluetooth: Bluetooth = {
  isBluetoothEnabled: async () => phone.isEnabled,
  requestBluetoothEnabled: async () => phone.isEnabled,
  getBondedDevices: async () => phone.bonded,
  startDiscovery: async () => phone.nearby,
  async connectToDevice(address) {
    if (!phone.reachable.includes(address)) throw new Error('Out of reach')
    phone.connected.push(address)
  },
  isDeviceConnected: async (address) => phone.connected.includes(address),
  async writeToDevice(address, text) {
    await Promise.resolve()
    if (!phone.connected.includes(address)) throw new Error('Not connected')
    return phone.written.push(text) > 0
  },
}

export const requestBluetoothPermissions = async () => phone.allowsBluetooth
export const requestAccessFineLocationPermission = async () => phone.allowsLocation
