/** The device as the push registration describes it. */
export interface PushDeviceRecord {
  /** The push service's id of this device, and the one that it had before. */
  token: string
  previousToken: string | null
  deviceModel: string
  /** The manufacturer's name. */
  deviceName: string
  deviceSerial: string
  isVirtual: boolean
  deviceType: 'Mobile'
  /** The platform and the app's version, as "iOS/5.0.1". */
  osVersion: string
  UUID: string
  userID: number
  userName: string | null
  createdBy: 'New'
  lastUpdatedBy: 'New' | 'Refresh'
}
