import { useMemo } from 'react'

import type { MatchIds } from '#/api/ids'
import { getMatchHeadersInfoThunk, getMatchInfoThunk, type MatchHeaders, type MatchInfo } from '#/api/matches'
import { type ChartDataSets, getChartDataSetsThunk } from '#/api/matchInsights'
import { type BallByBallData, getBallByBallThunk } from '#/api/scorecards'
import { useAnswer } from '#/core/answers/useAnswer'

/** What the cards of the analytics tab draw. */
export interface AnalysedMatch extends MatchIds {
  info?: MatchInfo
  headers?: MatchHeaders
  feed?: BallByBallData
  charts?: ChartDataSets
  /** The figures of the charts are on their way for the first time. */
  isLoading: boolean
  /** Since when they can't change any more. */
  finalSince?: number
}

/** Follows a match while its page is in sight. */
export function useAnalysedMatch({ clubId, matchId, finalSince }: MatchIds & { finalSince?: number }): AnalysedMatch {
  const ids = { clubId, matchId }
  const follow = { every: 30_000, finalSince }
  const { data: info } = useAnswer(getMatchInfoThunk, ids, follow)
  const { data: headers } = useAnswer(getMatchHeadersInfoThunk, ids, follow)
  const { data: feed } = useAnswer(getBallByBallThunk, ids, follow)
  const { data: charts, isLoading } = useAnswer(getChartDataSetsThunk, ids, follow)
  return useMemo(
    () => ({ clubId, matchId, info, headers, feed, charts, isLoading, finalSince }),
    [clubId, matchId, info, headers, feed, charts, isLoading, finalSince],
  )
}
