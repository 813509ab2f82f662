/** A notification that the user tapped, with the data that its sender put in. */
export interface OpenedNotification {
  notification?: { additionalData?: object }
}

export interface PushDevice {
  hasNotificationPermission: boolean
  /** The push service's id of this device. */
  playerId?: string
}
