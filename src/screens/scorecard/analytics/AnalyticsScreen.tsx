import { useDeferredValue } from 'react'

import { Box } from '#/ui/kit/Box'

import type { MatchIds } from '../scoreCardThunks'
import { ExtrasChart } from './ExtrasChart'
import { ScoreCardPitchMapAnalytics, ScoreCardShotsMapAnalytics, ScoreCardWagonWheelAnalytics } from './fieldCards'
import { BoundaryBallPercentage, OutTypesBreakdownChart } from './insightCards'
import { useMatchReport } from './matchReport'
import { Patnership } from './Patnership'
import { OverByOverChart, RunRateChart, TypesOfRunsChart, WormChart } from './teamCharts'

/** The analytics tab of a match: what its scorer captured, and its figures as charts. */
export function AnalyticsScreen({ clubId, matchId }: MatchIds) {
  const report = useMatchReport({ clubId, matchId })
  // The tab opens with what is in sight, and the cards below follow.
  const isWhole = useDeferredValue(true, false)
  return (
    <Box px={5} py={13} style={{ gap: 18 }}>
      <ScoreCardPitchMapAnalytics report={report} />
      {isWhole && (
        <>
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
        </>
      )}
    </Box>
  )
}
