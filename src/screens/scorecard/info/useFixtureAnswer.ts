import type { FixtureIds } from '#/api/ids'
import type { Question } from '#/core/answers/question'
import { useAnswer } from '#/core/answers/useAnswer'

import type { MatchTabProps } from '../matchTabs'

/** What the service knows of the time before a match. It goes by the fixture, which the match information names. */
export function useFixtureAnswer<Data>(question: Question<Data, FixtureIds>, { clubId, info }: MatchTabProps) {
  const fixtureId = info?.fixtureId
  return useAnswer(question, fixtureId ? { clubId, fixtureId } : undefined, { onFocus: true })
}
