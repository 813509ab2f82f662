/*
 * Gives fixed device facts for a browser; just the version is read, from Expo's configuration.
 */
import Constants from 'expo-constants'

export const platform = () => 'Android'

export const getBuildVersion = () => Constants.expoConfig?.version ?? ''

export async function deviceFacts() {
  return { model: 'Browser', manufacturer: 'unknown', serialNumber: 'unknown', isVirtual: true, uniqueId: '' }
}
