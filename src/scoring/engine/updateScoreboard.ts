import { sendScoreToScoreboard } from './scoreboard/link'
import { getStoreData } from './storeData'

/** Shows the new score on the linked scoreboard, if there is one. Nobody waits for it. */
export function updateScoreboard() {
  const { enableConnectToScoreboard, isDeviceConnected } = getStoreData().actionsData
  if (enableConnectToScoreboard && isDeviceConnected) void sendScoreToScoreboard()
}
