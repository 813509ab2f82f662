import { PermissionsAndroid, Platform } from 'react-native'

interface SimCard {
  /** Empty where the card doesn't know it. */
  phoneNumber?: string
}

/** The phone numbers of the device's SIM cards, once the user allows it. iPhones tell nobody. */
export async function getSimCards(): Promise<SimCard[]> {
  if (Platform.OS !== 'android') return []
  const { PERMISSIONS, RESULTS, requestMultiple } = PermissionsAndroid
  const answers = await requestMultiple([PERMISSIONS.READ_PHONE_STATE, PERMISSIONS.READ_PHONE_NUMBERS])
  if (Object.values(answers).some((answer) => answer !== RESULTS.GRANTED)) return []
  const { default: reader } = await import('react-native-sim-cards-manager')
  return reader.getSimCardsNative()
}
