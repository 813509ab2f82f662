import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { Platform } from 'react-native'

export const platform = () => (Platform.OS === 'ios' ? 'iOS' : 'Android')

export const getBuildVersion = () => Application.nativeApplicationVersion ?? ''

/** What the push registration tells of this device. The system gives no app its serial number. */
export async function deviceFacts() {
  const uniqueId = Platform.OS === 'android' ? Application.getAndroidId() : await Application.getIosIdForVendorAsync()
  return {
    model: Device.modelName ?? 'unknown',
    manufacturer: Device.manufacturer ?? 'unknown',
    serialNumber: 'unknown',
    isVirtual: !Device.isDevice,
    uniqueId: uniqueId ?? '',
  }
}
