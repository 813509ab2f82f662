import { getGlState, glDispatch } from '#/core/state/gl'
import { ballsInPlay, CricketController, getLiveMatchInfoThunk } from '#/scoring/engine'

/** Works the figures out afresh after something about the match has changed. Play goes on where it was. */
export function recomputeMatch() {
  const state = getGlState().continueScoring
  const { battingTeamName, liveMatchDetails, striker } = state
  const engine = new CricketController()
  // Without a ball in it, the engine would take the innings for not begun and go back to the one before.
  if (!ballsInPlay(state).length) return engine.setTeamsData(battingTeamName === liveMatchDetails.teamTwoName ? 2 : 1)

  engine.calculateCurrentInningsData()
  // The scorer may have let the batters change ends since the last ball, which no record tells.
  if (striker.id && striker.id === getGlState().continueScoring.nonStriker.id) engine.swapPlayers()
}

/** Loads the running match again after something about it has changed at the service. */
export async function reloadMatch(match: { clubId?: number; matchId?: number }) {
  await glDispatch(getLiveMatchInfoThunk(match))
  recomputeMatch()
}
