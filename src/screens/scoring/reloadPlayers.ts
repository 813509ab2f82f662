import { getGlState, glDispatch } from '#/core/state/gl'
import { CricketController, getLiveMatchInfoThunk } from '#/scoring/engine'

/** Loads the running match again after players have come or gone. */
export async function reloadPlayers(match: { clubId?: number; matchId?: number }) {
  await glDispatch(getLiveMatchInfoThunk(match))
  const { currentInningsBalls, battingTeamName, liveMatchDetails } = getGlState().continueScoring
  const engine = new CricketController()
  // Without a ball in it, the engine would take the innings for not begun and go back to the one before.
  if (currentInningsBalls.length) engine.calculateCurrentInningsData()
  else engine.setTeamsData(battingTeamName === liveMatchDetails.teamTwoName ? 2 : 1)
}
