import { ballsInPlay, changeThePast, getLiveMatchInfoThunk, type MatchSession } from '#/scoring/engine'

/** Works the figures out afresh after something about the match has changed. Play goes on where it was. */
export function recomputeMatch(session: MatchSession) {
  const match = session.continueScoring
  // Without a ball in the innings, no record tells who bats.
  if (!ballsInPlay(match).length) {
    session.engine.setTeamsData(match.battingTeamName === match.liveMatchDetails.teamTwoName ? 2 : 1)
  }
  changeThePast(session, () => {})
}

/** Loads a match again after something about it has changed at the service. */
export async function reloadMatch(session: MatchSession) {
  await session.dispatch(getLiveMatchInfoThunk())
  recomputeMatch(session)
}
