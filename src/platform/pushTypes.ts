/** A notification that the user tapped, with the data that its sender put in. */
export interface OpenedNotification {
  notification?: { additionalData?: Record<string, unknown> }
}

export interface PushDevice {
  hasNotificationPermission: boolean
  /** The push service's id of this device. */
  playerId?: string
}

export interface PushSdk {
  start(appId: string): void
  playerId(): Promise<string | undefined>
  onOpened(listener: (opened: OpenedNotification) => void): void
}
