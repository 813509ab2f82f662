import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import type { MatchListItem } from '#/screens/shared/matchTypes'

/** One that hasn't been created yet is told as a fixture, with its day under another name. */
export type InternationalMatch = MatchListItem & { date?: string }

export interface InternationalMatches {
  liveMatches?: InternationalMatch[]
  completedMatches?: InternationalMatch[]
  upcomingMatches?: InternationalMatch[]
}

export const getInternationalMatchesThunk = question<InternationalMatches, object>('getInternationalMatchesThunk', () =>
  requestUrl('/match/getInternationalMatches'),
)
