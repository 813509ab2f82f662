import { sendScoreToScoreboard } from './scoreboard/link'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'

/** Shows the new score on the linked scoreboard, if there is one. Nobody waits for it. */
export function updateScoreboard(session: MatchSession) {
  const { enableConnectToScoreboard, isDeviceConnected } = getStoreData(session).actionsData
  if (enableConnectToScoreboard && isDeviceConnected) void sendScoreToScoreboard(session)
}
