import { sendPushNotificationInfoThunk } from '#/api/notifications'
import { PUSH_APP_ID } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { deviceFacts, getBuildVersion, platform } from '#/platform/device'
import { pushService } from '#/platform/push'

/** Tells the service which device belongs to the user. When it can't be reached, the next start tells it. */
export async function sendPushNotificationInfo(
  token: string,
  previousToken: string | null,
  lastUpdatedBy: 'New' | 'Refresh',
) {
  storeValueForKey('pushToken', JSON.stringify(token))
  const user = getUserLoginDetails(getState())
  const device = await deviceFacts()
  const reply = await sendPushNotificationInfoThunk({
    data: {
      token,
      previousToken,
      deviceModel: device.model,
      deviceName: device.manufacturer,
      deviceSerial: device.serialNumber,
      isVirtual: device.isVirtual,
      deviceType: 'Mobile',
      osVersion: `${platform()}/${getBuildVersion()}`,
      UUID: device.uniqueId,
      userID: user?.userId ?? 0,
      userName: user?.userName ?? null,
      createdBy: 'New',
      lastUpdatedBy,
    },
  })
  if (!reply) storeValueForKey('pushToken', previousToken && JSON.stringify(previousToken))
}

/** Asks to show notifications and registers the device when the push service gives it a new id. */
export async function registerForPush() {
  await pushService.start(PUSH_APP_ID)
  if (!(await pushService.askPermission())) return
  const { hasNotificationPermission, playerId } = await pushService.deviceState()
  if (!hasNotificationPermission) return console.log('Push notifications are disabled')
  const known = getStoredValueForKey('pushToken') || null
  if (playerId && playerId !== known) await sendPushNotificationInfo(playerId, known, known ? 'Refresh' : 'New')
}
