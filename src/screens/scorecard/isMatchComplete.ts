import type { MatchHeaders, SelectedMatch } from '#/api/matches'

/** Whether a match is over. Who opened it may have known it before it ended. */
export const isMatchComplete = (match: SelectedMatch, headers?: MatchHeaders) =>
  Number(headers ? headers.isComplete : match.isComplete) === 1
