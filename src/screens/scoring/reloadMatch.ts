import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import {
  ballsInPlay,
  changeThePast,
  fetchMissingTarget,
  getLiveMatchInfoThunk,
  type MatchSession,
} from '#/scoring/engine'

/** Works the figures out afresh after something about the match has changed. Play goes on where it was. */
export function recomputeMatch(session: MatchSession) {
  const match = session.continueScoring
  // Without a ball in the innings, no record tells who bats.
  if (!ballsInPlay(match).length) {
    session.engine.setTeamsData(match.battingTeamName === match.liveMatchDetails.teamTwoName ? 2 : 1)
  }
  changeThePast(session, () => {})
  triggerForceUpdateForCreateBall()
}

/** For what can't be known now: the match is loaded again once the service has taken the next ball. */
export const reloadWithNextBall = (session: MatchSession) => void (session.loadAgain = () => void reloadMatch(session))

/** Loads a match again after something about it has changed at the service. */
export async function reloadMatch(session: MatchSession) {
  const reply = await session.dispatch(getLiveMatchInfoThunk())
  session.loadAgain = undefined
  if (reply) await fetchMissingTarget(session)
  else reloadWithNextBall(session)
  recomputeMatch(session)
  return reply?.data
}
