import { Platform, Settings } from 'react-native'

/** The auth token that the app's previous generation left among an iPhone's settings. */
export function getLegacyAuthToken(): string | undefined {
  try {
    return Platform.OS === 'ios' ? Settings.get('CapacitorStorage.X-Auth-Token') : undefined
  } catch (error) {
    console.log(error)
  }
}
