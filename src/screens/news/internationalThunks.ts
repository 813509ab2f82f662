import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import type { FixtureListItem, MatchListItem } from '#/screens/shared/matchTypes'

/** One that hasn't been created yet has the fields of a fixture, and its day in `date`. */
export type InternationalMatch = MatchListItem & FixtureListItem

export interface InternationalMatches {
  liveMatches?: InternationalMatch[]
  completedMatches?: InternationalMatch[]
  upcomingMatches?: InternationalMatch[]
}

export const getInternationalMatchesThunk = question<InternationalMatches, object>('getInternationalMatchesThunk', () =>
  requestUrl('/match/getInternationalMatches'),
)
