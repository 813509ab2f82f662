import { getState } from '#/core/state/storeRef'
import type { PlayerId } from '#/scoring/engine'

/** Whether the service has yet to give a player his real id. Both match set-up and a running match take new players. */
export function isNewPlayer(id: PlayerId) {
  const { createMatch, addRemovePlayers } = getState()
  return [
    ...createMatch.teamSheets[1].newPlayers,
    ...createMatch.teamSheets[2].newPlayers,
    ...addRemovePlayers.teamOneNewPlayers,
    ...addRemovePlayers.teamTwoNewPlayers,
  ].some(({ newPlayerId }) => newPlayerId === id)
}
