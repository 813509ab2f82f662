import type { PermissionResponse } from 'expo'
import { Linking } from 'react-native'

/** "blocked": the system doesn't ask again, and only its settings help. */
export type Access = 'granted' | 'refused' | 'blocked'

type Answer = Pick<PermissionResponse, 'granted' | 'canAskAgain'>

/** Asks the user, unless the system knows already. */
export async function askFor(know: () => Promise<Answer>, request: () => Promise<Answer>): Promise<Access> {
  const { granted, canAskAgain } = await know()
  if (granted) return 'granted'
  if (!canAskAgain) return 'blocked'
  return (await request()).granted ? 'granted' : 'refused'
}

/** Opens the app's own page in the system's settings. */
export const openAppSettings = () => Linking.openSettings()
