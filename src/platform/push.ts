import type { OneSignal } from 'react-native-onesignal'

import { loadKit } from './kit'
import type { OpenedNotification, PushDevice } from './pushTypes'

export type { OpenedNotification } from './pushTypes'

type Kit = typeof OneSignal

let kit: Kit | undefined
let tapListener: ((opened: OpenedNotification) => void) | undefined

/** The push service's id of this device. A new device has none until it has reached the service. */
const deviceId = ({ User: { pushSubscription } }: Kit) =>
  new Promise<string>((resolve, reject) => {
    const take = (id?: string | null) => id && resolve(id)
    pushSubscription.addEventListener('change', ({ current }) => take(current.id))
    pushSubscription.getIdAsync().then(take, reject)
  })

/** What the app needs of the push service. In a build without it nobody is asked for a permission. */
export const pushService = {
  async start(appId: string) {
    if (!appId) return
    kit = await loadKit('OneSignal', async () => {
      const { OneSignal } = await import('react-native-onesignal')
      OneSignal.initialize(appId)
      return OneSignal
    })
    if (tapListener) kit?.Notifications.addEventListener('click', tapListener)
  },
  askPermission: async () => (await kit?.Notifications.requestPermission(false)) ?? false,
  async deviceState(): Promise<PushDevice> {
    if (!kit || !(await kit.Notifications.getPermissionAsync())) return { hasNotificationPermission: false }
    return { hasNotificationPermission: true, playerId: await deviceId(kit) }
  },
  /**
   * Tells of notifications that the user taps. A new listener takes the place of the one before; until there is one, the
   * kit keeps the tap that started the app.
   */
  onOpened(listener: (opened: OpenedNotification) => void) {
    if (tapListener) kit?.Notifications.removeEventListener('click', tapListener)
    tapListener = listener
    kit?.Notifications.addEventListener('click', listener)
  },
}
