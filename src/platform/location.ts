import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
  type LocationPermissionResponse,
} from 'expo-location'

import { limits, type Position } from './locationTypes'
import { askFor } from './permissions'

/** Android may allow one that is a mile off, which is of no use here. */
const precise = (ask: () => Promise<LocationPermissionResponse>) => async () => {
  const answer = await ask()
  return { ...answer, granted: answer.granted && answer.android?.accuracy !== 'coarse' }
}

export const askForLocation = () =>
  askFor(precise(getForegroundPermissionsAsync), precise(requestForegroundPermissionsAsync))

const tooLate = () =>
  new Promise<never>((_, reject) => setTimeout(() => reject(new Error('Location request timed out')), limits.wait))

/** Where the device is. Throws when it can't find out. */
export async function currentPosition(): Promise<Position> {
  const known = await getLastKnownPositionAsync({ maxAge: limits.age })
  const { coords } = known ?? (await Promise.race([getCurrentPositionAsync({ accuracy: Accuracy.High }), tooLate()]))
  return coords
}
