import type { ReactNode } from 'react'

import type { Id } from '#/api/ids'
import { getSeriesListThunk } from '#/api/series'
import type { Question } from '#/core/answers/question'
import { useAnswer } from '#/core/answers/useAnswer'

/** What a tab about one series gets, on the page of a league, a series or a team. */
export interface SeriesTabProps {
  page: 'league' | 'series' | 'team'
  clubId: Id
  /** Without one there is nothing to ask for. */
  seriesId?: Id
  /** Whose page it is on, if a team's. */
  teamId?: Id
  /** The user's choices, above the rows. */
  choices?: ReactNode
}

/** What is told of the tab's series. While there is none, the league's list of series says why. */
export function useSeriesAnswer<Data, Argument extends object>(
  question: Question<Data, Argument>,
  { clubId, seriesId }: SeriesTabProps,
  argument: Argument,
) {
  const series = useAnswer(getSeriesListThunk, seriesId ? undefined : { clubId })
  const { data, ...answer } = useAnswer(question, seriesId ? argument : undefined, { onFocus: true })
  const { isLoading, failure, reload } = seriesId ? answer : series
  return { data, isLoading, failure, reload }
}
