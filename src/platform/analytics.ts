import type * as FirebaseAnalytics from '@react-native-firebase/analytics'

import { loadKit } from './kit'

type Kit = typeof FirebaseAnalytics
type Service = ReturnType<Kit['getAnalytics']>

let connect: (kit?: Kit) => void
/** What is told before the kit is there waits for it. */
const connected = new Promise<Kit | undefined>((resolve) => (connect = resolve))

/** Connects the usage analytics service. In a build without its kit, events go nowhere. */
export async function startAnalytics() {
  connect(await loadKit('NativeRNFBTurboAnalytics', () => import('@react-native-firebase/analytics')))
}

async function tell(what: (kit: Kit, service: Service) => void | Promise<void>) {
  try {
    const kit = await connected
    if (kit) await what(kit, kit.getAnalytics())
  } catch (error) {
    console.warn('An event was not told:', error)
  }
}

export const analytics = {
  setUserId: (id: string) => void tell((kit, service) => kit.setUserId(service, id)),
  logEvent: (name: string, parameters: Record<string, unknown>) =>
    void tell((kit, service) => kit.logEvent(service, name, parameters)),
}
