import { withinPatience } from '#/core/format'
import type { Reply } from '#/core/rest/judge'
import { saveLiveMatchInfoThunk, type LiveMatchDetails, type MatchSession } from '#/scoring/engine'
import { refusalInMatch } from '#/screens/shared/refusalInMatch'

type IsMade = (match: LiveMatchDetails) => boolean | Promise<boolean>

/** Changes a match at the service. Unless `isMade` says otherwise, the match then has the fields of the change. */
export const changeMatch = (session: MatchSession, name: string, change: object, isMade: IsMade = hasFields(change)) =>
  isChanged(session, name, session.dispatch(saveLiveMatchInfoThunk({ matchID: session.matchId, ...change })), isMade)

/**
 * Waits for a change of the match and for what the service then has, and says whether it was made: where the reply got lost,
 * the match tells. The scorer reads why it wasn't, or that nobody knows.
 */
export async function isChanged(
  session: MatchSession,
  name: string,
  exchange: Promise<Reply | undefined>,
  isMade: IsMade,
) {
  const refuse = refusalInMatch(session, name)
  const reply = await exchange
  const load = session.loader.loadMatch()
  if (reply?.responseState) {
    await withinPatience(load)
    return true
  }
  const hasCome = await load
  if (!reply && hasCome && (await isMade(session.continueScoring.liveMatchDetails))) return true
  // It may still arrive.
  if (!reply) session.loader.outdate()
  refuse(reply)
  return false
}

/** The match has numbers for texts, and players with their names. */
const hasFields = (change: object) => (match: LiveMatchDetails) =>
  Object.entries(change).every(([field, value]) => plain(match[field as keyof LiveMatchDetails]) === plain(value))

const plain = (value: unknown) =>
  typeof value === 'object'
    ? (Array.isArray(value) ? value.map(String) : Object.keys(value ?? {})).sort().join()
    : String(value)
