import { memo, useDeferredValue } from 'react'

import type { MatchIds } from '#/api/ids'
import { ChartCards } from '#/ui/charts/ChartCards'

import { useAnalysedMatch, type AnalysedMatch } from './analysedMatch'
import { ExtrasChart } from './ExtrasChart'
import { ScoreCardPitchMapAnalytics, ScoreCardShotsMapAnalytics, ScoreCardWagonWheelAnalytics } from './fieldCards'
import { BoundaryBallPercentage, OutTypesBreakdownChart } from './insightCards'
import { Patnership } from './Patnership'
import { OverByOverChart, RunRateChart, TypesOfRunsChart, WormChart } from './teamCharts'

/** The analytics tab of a match: what its scorer captured, and its figures as charts. */
export function AnalyticsScreen({ clubId, matchId, finalSince }: MatchIds & { finalSince?: number }) {
  // Several answers change it at a time. The cards follow when there is time, once for all of them.
  const match = useDeferredValue(useAnalysedMatch({ clubId, matchId, finalSince }))
  return <Cards match={match} />
}

const Cards = memo(function Cards({ match }: { match: AnalysedMatch }) {
  return (
    <ChartCards>
      <ScoreCardPitchMapAnalytics match={match} />
      <ScoreCardShotsMapAnalytics match={match} />
      <ScoreCardWagonWheelAnalytics match={match} />
      <OverByOverChart match={match} />
      <WormChart match={match} />
      <RunRateChart match={match} />
      <TypesOfRunsChart match={match} />
      <ExtrasChart match={match} />
      <Patnership match={match} />
      <BoundaryBallPercentage match={match} />
      <OutTypesBreakdownChart match={match} />
    </ChartCards>
  )
})
