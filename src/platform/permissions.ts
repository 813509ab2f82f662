import type { PermissionResponse } from 'expo'
import { Linking } from 'react-native'

/** "blocked": the system doesn't ask again, and only its settings help. */
export type Access = 'granted' | 'refused' | 'blocked'

type Answer = Pick<PermissionResponse, 'granted' | 'canAskAgain'>

/**
 * Asks the user, unless he has allowed it. Android also asks him again when he allowed it for once, though it denies that
 * beforehand; where it really doesn't, the request ends at once.
 */
export async function askFor(know: () => Promise<Answer>, request: () => Promise<Answer>): Promise<Access> {
  const known = await know()
  if (known.granted) return 'granted'
  const answer = await request()
  if (answer.granted) return 'granted'
  return known.canAskAgain || answer.canAskAgain ? 'refused' : 'blocked'
}

/** Opens the app's own page in the system's settings. */
export const openAppSettings = () => Linking.openSettings()
