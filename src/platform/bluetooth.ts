import { PermissionsAndroid, Platform } from 'react-native'

import { type Bluetooth, noBluetooth } from './bluetoothTypes'

export type { BluetoothDevice } from './bluetoothTypes'

function loadBluetooth(): Bluetooth {
  if (Platform.OS !== 'android') return noBluetooth
  try {
    // An import would load it on iOS as well, where it is of no use.
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    return require('react-native-bluetooth-classic').default
  } catch (error) {
    console.warn('Bluetooth Classic not available:', error)
    return noBluetooth
  }
}

/** Android only; elsewhere every operation fails. */
export const bluetooth = loadBluetooth()

const { PERMISSIONS, RESULTS } = PermissionsAndroid

/** Earlier systems than Android 12 ask for nothing. */
export async function requestBluetoothPermissions() {
  if (Platform.OS !== 'android' || Platform.Version < 31) return true
  const answers = await PermissionsAndroid.requestMultiple([PERMISSIONS.BLUETOOTH_CONNECT, PERMISSIONS.BLUETOOTH_SCAN])
  return Object.values(answers).every((answer) => answer === RESULTS.GRANTED)
}

/** Android finds devices nearby only for apps that may know where the phone is. */
export async function requestAccessFineLocationPermission() {
  if (Number(Platform.Version) >= 31) {
    // The system lets people choose between the two, and may ignore whoever asks for one alone.
    const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PERMISSIONS
    const answers = await PermissionsAndroid.requestMultiple([ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION])
    return answers[ACCESS_FINE_LOCATION] === RESULTS.GRANTED
  }
  const answer = await PermissionsAndroid.request(PERMISSIONS.ACCESS_FINE_LOCATION, {
    title: 'Access fine location required for discovery',
    message: 'To discover Bluetooth devices, you need to allow fine location access.',
    buttonNeutral: 'Ask Me Later',
    buttonNegative: 'Cancel',
    buttonPositive: 'OK',
  })
  return answer === RESULTS.GRANTED
}
