/*
 * Draws the four charts that compare both teams of a match: runs by over, worm, run rate and types
 * of runs. Each chart turns match.charts into a series and hands it to TeamChart, which chooses
 * between no card, a loader and the drawn chart. The drawing itself is passed as a function, so it
 * runs only with a series that has points on at least one side.
 */
import { useState, type ReactNode } from 'react'

import { useTranslation } from '#/i18n'
import {
  labelInterval,
  overByOverSeries,
  runRateSeries,
  type TeamSeries,
  typesOfRunsSeries,
  wormSeries,
} from '#/screens/scorecard/analytics/chartSeries'
import { ChartLoader } from '#/ui/charts/ChartLoader'
import { CustomizedBarGraph2 } from '#/ui/charts/CustomizedBarGraph2'
import { CustomizedLineChart2 } from '#/ui/charts/CustomizedLineChart2'
import type { ChartPoint } from '#/ui/charts/points'

import type { AnalysedMatch } from './analysedMatch'
import { AnalyticsHeader } from './AnalyticsHeader'
import { GraphLegend } from './GraphLegend'

interface CardProps {
  match: AnalysedMatch
}

interface TeamChartProps extends CardProps {
  title: string
  series: TeamSeries
  /**
   * Falls back to the loading state of the match when left out, as the charts below do.
   */
  isLoading?: boolean
  children: (data: TeamSeries) => ReactNode
}

/** A chart of both teams. A match that has nothing for it has no such card. */
export function TeamChart({ match, title, series, isLoading = match.isLoading, children }: TeamChartProps) {
  // While loading, the card stays even if the series is still empty. Afterwards one side with
  // points is enough, so a chart may be given an empty array for the other side.
  if (!isLoading && !series.some((points: ChartPoint[]) => points.length)) return null
  return (
    <AnalyticsHeader match={match} title={title}>
      {isLoading ? <ChartLoader /> : children(series)}
    </AnalyticsHeader>
  )
}

/**
 * The interval is state of this component and not of the card, so it outlasts a spell in which
 * TeamChart shows the loader or nothing. The bars get an offset of 20 while the first side has
 * fewer than 10 points, else 10.
 */
export function OverByOverChart({ match }: CardProps) {
  const { t } = useTranslation()
  // An over that is taken back doesn't change which ones are named.
  const [widest, setWidest] = useState(1)
  const interval = Math.max(widest, labelInterval(match.charts))
  // Setting state during rendering makes React render this component again at once, and the
  // condition keeps that from going round forever. With 1 held and 2 computed, 2 is stored; if 1
  // is computed later, the maximum is still 2.
  if (interval > widest) setWidest(interval)
  return (
    <TeamChart match={match} title={t('OVER_BY_OVER_CHART')} series={overByOverSeries(match.charts)}>
      {(data) => (
        <CustomizedBarGraph2
          data={data}
          xAxisLabel="Overs"
          yAxisLabel="Runs"
          renderLegend={<GraphLegend charts={match.charts} />}
          offset={data[0].length < 10 ? 20 : 10}
          hideXlabelInterval={interval}
        />
      )}
    </TeamChart>
  )
}

export function WormChart({ match }: CardProps) {
  const { t } = useTranslation()
  return (
    <TeamChart match={match} title={t('WORM_CHART')} series={wormSeries(match.charts)}>
      {(data) => (
        <CustomizedLineChart2
          data={data}
          xAxisLabel="Overs"
          yAxisLabel="Runs"
          renderLegend={<GraphLegend charts={match.charts} />}
        />
      )}
    </TeamChart>
  )
}

export function RunRateChart({ match }: CardProps) {
  const { t } = useTranslation()
  return (
    <TeamChart match={match} title={t('RUN_RATE_CHART')} series={runRateSeries(match.charts)}>
      {(data) => (
        <CustomizedLineChart2
          data={data}
          xAxisLabel="Overs"
          yAxisLabel="Run Rate"
          renderLegend={<GraphLegend charts={match.charts} />}
        />
      )}
    </TeamChart>
  )
}

export function TypesOfRunsChart({ match }: CardProps) {
  const { t } = useTranslation()
  return (
    <TeamChart match={match} title={t('TYPES_OF_RUNS_CHART')} series={typesOfRunsSeries(match.charts)}>
      {(data) => (
        <CustomizedBarGraph2 horizontal data={data} offset={10} renderLegend={<GraphLegend charts={match.charts} />} />
      )}
    </TeamChart>
  )
}
