import { patience, withinPatience } from '#/core/format'
import { getIsConnected } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { setChangeTossState, type MatchSession } from '#/scoring/engine'

/** Without the balls and the match itself, its players and its format, nothing can be scored. */
export const isNothingKnown = ({ loader, continueScoring }: MatchSession) =>
  !loader.hasBalls || !continueScoring.liveMatchDetails.matchId

/** Waits for a match that the phone lacks, or for the rest of one that it has. Nobody waits for that as long. */
export const inTime = <Result>(session: MatchSession, load: Promise<Result>) =>
  withinPatience(load, isNothingKnown(session) ? 30_000 : patience)

/**
 * Opens a match for scoring, and tells whether everything has come; or nothing when that takes longer than a scorer waits.
 * Play then goes on with what the phone has, and the rest joins it.
 */
export function openMatch(session: MatchSession) {
  const load = async () =>
    // What a weak network has lost is asked for again.
    (await session.loader.open()) || (getIsConnected(getState()) && session.loader.load())
  return inTime(session, load())
}

export function leaveMatch(session: MatchSession) {
  session.loader.close()
  session.dispatch(setChangeTossState(false))
}
