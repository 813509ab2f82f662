import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  type LocationPermissionResponse,
} from 'expo-location'

import { limits, type Position } from './locationTypes'
import { askFor } from './permissions'
import { withinTime } from './withinTime'

/** Android may allow one that is a mile off, which is of no use here. */
const precise = (ask: () => Promise<LocationPermissionResponse>) => async () => {
  const answer = await ask()
  return { ...answer, granted: answer.granted && answer.android?.accuracy !== 'coarse' }
}

export const askForLocation = () =>
  askFor(precise(getForegroundPermissionsAsync), precise(requestForegroundPermissionsAsync))

/** Where the device is. Throws when it can't find out. */
export async function currentPosition(): Promise<Position> {
  // To Android the interval says how old a position may be. iOS always looks for a new one.
  const find = getCurrentPositionAsync({ accuracy: Accuracy.High, timeInterval: limits.age })
  return (await withinTime(limits.wait, find)).coords
}
