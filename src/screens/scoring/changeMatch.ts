import { withinPatience } from '#/core/format'
import type { Reply } from '#/core/rest/judge'
import { saveLiveMatchInfoThunk, tellRefusal, type LiveMatchDetails, type MatchSession } from '#/scoring/engine'

type IsMade = (match: LiveMatchDetails) => boolean | Promise<boolean>

/** Changes a match at the service. Unless `isMade` says otherwise, the match then has the fields of the change. */
export async function changeMatch(session: MatchSession, change: object, isMade: IsMade = hasFields(change)) {
  const reply = await session.dispatch(saveLiveMatchInfoThunk({ matchID: session.matchId, ...change }))
  return isChanged(session, reply, isMade)
}

/**
 * Loads the match after a request to change it, and says whether it was changed: where the reply got lost, the match
 * tells. The scorer reads why it wasn't, or that nobody knows.
 */
export async function isChanged(session: MatchSession, reply: Reply | undefined, isMade: IsMade) {
  const load = session.loader.loadMatch()
  if (reply?.responseState) {
    await withinPatience(load)
    return true
  }
  const hasCome = await load
  if (!reply && hasCome && (await isMade(session.continueScoring.liveMatchDetails))) return true
  // It may still arrive.
  if (!reply) session.loader.outdate()
  tellRefusal(session, reply)
  return false
}

/** The match has numbers for texts, and players with their names. */
const hasFields = (change: object) => (match: LiveMatchDetails) =>
  Object.entries(change).every(([field, value]) => plain(match[field as keyof LiveMatchDetails]) === plain(value))

const plain = (value: unknown) =>
  typeof value === 'object'
    ? (Array.isArray(value) ? value.map(String) : Object.keys(value ?? {})).sort().join()
    : String(value)
