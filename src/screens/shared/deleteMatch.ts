import type { MatchIds } from '#/api/ids'
import { deleteScoreCardThunk } from '#/api/scorecards'
import { isDone } from '#/core/rest/judge'
import { closeScreensOf } from '#/navigation/navigate'
import { forgetMatch } from '#/scoring/engine/knownMatches'

/** Deletes a match, and closes what is open of it: whoever scores it would go on with a match that is gone. */
export async function deleteMatch(match: MatchIds) {
  const reply = await deleteScoreCardThunk(match)
  if (isDone(reply)) {
    forgetMatch(match)
    closeScreensOf(match)
  }
  return reply
}
