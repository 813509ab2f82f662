import Constants from 'expo-constants'
import { Dimensions } from 'react-native'

export const { width, height } = Dimensions.get('window')

export const platform = () => 'Android'

export const getBuildVersion = () => Constants.expoConfig?.version ?? ''

export async function deviceFacts() {
  return { model: 'Browser', manufacturer: 'unknown', serialNumber: 'unknown', isVirtual: true, uniqueId: '' }
}
