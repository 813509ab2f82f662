import * as Notifications from 'expo-notifications'

import type { OpenedNotification, PushDevice, PushSdk } from './pushTypes'

export type { OpenedNotification } from './pushTypes'

let sdk: PushSdk | undefined

/**
 * Connects the SDK of the push service that the build uses. Its sender knows devices by ids of its own, so without the
 * SDK the app asks for the permission and registers no device.
 */
export function connectPushSdk(connected: PushSdk) {
  sdk = connected
}

/** What the app needs of the push service. */
export const pushService = {
  start: (appId: string) => sdk?.start(appId),
  askPermission: async () => (await Notifications.requestPermissionsAsync()).granted,
  permissionStatus: async () => (await Notifications.getPermissionsAsync()).status as string,
  async deviceState(): Promise<PushDevice> {
    const { granted } = await Notifications.getPermissionsAsync()
    return { hasNotificationPermission: granted, playerId: await sdk?.playerId() }
  },
  /** Tells of notifications that the user taps. A new listener takes the place of the one before. */
  onOpened(listener: (opened: OpenedNotification) => void) {
    sdk?.onOpened(listener)
  },
}
