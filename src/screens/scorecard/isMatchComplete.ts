import type { MatchHeaders, SelectedMatch } from '#/api/matches'

const knownOver = new Map<number, number>()

/** Since when the app has known that a match is over, by its id. Its balls don't change after that. */
export function overSince(matchId: number, isComplete: boolean) {
  if (!isComplete) knownOver.delete(matchId)
  else if (!knownOver.has(matchId)) knownOver.set(matchId, Date.now())
  return knownOver.get(matchId)
}

/** Whether a match is over. Who opened it may have known it before it ended. */
export const isMatchComplete = (match: SelectedMatch, headers?: MatchHeaders) =>
  Number(headers ? headers.isComplete : match.isComplete) === 1
