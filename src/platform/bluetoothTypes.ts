export interface BluetoothDevice {
  address: string
  name: string
  /** Paired with this phone. */
  bonded?: boolean
  /** "CLASSIC" for devices with a serial link. */
  type?: string
}

/** The serial link to devices nearby. Every operation may fail. */
export interface Bluetooth {
  isBluetoothEnabled(): Promise<boolean>
  /** Asks the user to switch Bluetooth on. */
  requestBluetoothEnabled(): Promise<boolean>
  getBondedDevices(): Promise<BluetoothDevice[]>
  /** Looks for devices nearby. */
  startDiscovery(): Promise<BluetoothDevice[]>
  connectToDevice(address: string): Promise<unknown>
  isDeviceConnected(address: string): Promise<boolean>
  writeToDevice(address: string, text: string): Promise<boolean>
}

const unavailable = () => Promise.reject(new Error('Bluetooth Classic is not available'))

/** For systems without a serial link. */
export const noBluetooth: Bluetooth = {
  isBluetoothEnabled: unavailable,
  requestBluetoothEnabled: unavailable,
  getBondedDevices: unavailable,
  startDiscovery: unavailable,
  connectToDevice: unavailable,
  isDeviceConnected: unavailable,
  writeToDevice: unavailable,
}
