import { memo, useDeferredValue } from 'react'

import type { MatchIds } from '#/api/ids'
import { ChartCards } from '#/ui/charts/ChartCards'

import { ExtrasChart } from './ExtrasChart'
import { ScoreCardPitchMapAnalytics, ScoreCardShotsMapAnalytics, ScoreCardWagonWheelAnalytics } from './fieldCards'
import { BoundaryBallPercentage, OutTypesBreakdownChart } from './insightCards'
import { useMatchReport, type MatchReport } from './matchReport'
import { Patnership } from './Patnership'
import { OverByOverChart, RunRateChart, TypesOfRunsChart, WormChart } from './teamCharts'

/** The analytics tab of a match: what its scorer captured, and its figures as charts. */
export function AnalyticsScreen({ clubId, matchId, finalSince }: MatchIds & { finalSince?: number }) {
  // Several answers change it at a time. The cards follow when there is time, once for all of them.
  const report = useDeferredValue(useMatchReport({ clubId, matchId, finalSince }))
  return <Cards report={report} />
}

const Cards = memo(function Cards({ report }: { report: MatchReport }) {
  return (
    <ChartCards>
      <ScoreCardPitchMapAnalytics report={report} />
      <ScoreCardShotsMapAnalytics report={report} />
      <ScoreCardWagonWheelAnalytics report={report} />
      <OverByOverChart report={report} />
      <WormChart report={report} />
      <RunRateChart report={report} />
      <TypesOfRunsChart report={report} />
      <ExtrasChart report={report} />
      <Patnership report={report} />
      <BoundaryBallPercentage report={report} />
      <OutTypesBreakdownChart report={report} />
    </ChartCards>
  )
})
