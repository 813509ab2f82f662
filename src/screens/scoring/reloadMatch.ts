import { getGlState, glDispatch } from '#/core/state/gl'
import { ballsInPlay, changeThePast, CricketController, getLiveMatchInfoThunk, isPickedMatch } from '#/scoring/engine'

/** Works the figures out afresh after something about the match has changed. Play goes on where it was. */
export function recomputeMatch() {
  const match = getGlState().continueScoring
  // Without a ball in the innings, no record tells who bats.
  if (!ballsInPlay(match).length) {
    new CricketController().setTeamsData(match.battingTeamName === match.liveMatchDetails.teamTwoName ? 2 : 1)
  }
  changeThePast(() => {})
}

/**
 * Loads the running match again after something about it has changed at the service. False when the scorer hasn't waited
 * for it and has picked another match.
 */
export async function reloadMatch(match: { clubId?: number; matchId?: number }) {
  await glDispatch(getLiveMatchInfoThunk(match))
  if (!isPickedMatch(match)) return false
  recomputeMatch()
  return true
}
