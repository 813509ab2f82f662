/*
 * Shows two insights that aren't part of the shared match data: the share of boundaries on each
 * ball of an over, and the ways in which wickets fell. Each card asks for its own answer with the
 * ids from `match`, turns it into slices or series and draws them.
 */
import { getBoundryPercentagePerBallThunk, getOutTypesBreakdownThunk } from '#/api/matchInsights'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { LegendedRing } from '#/ui/charts/ChartLegend'
import { ChartLoader } from '#/ui/charts/ChartLoader'
import { CustomizedBarGraph2 } from '#/ui/charts/CustomizedBarGraph2'

import type { AnalysedMatch } from './analysedMatch'
import { AnalyticsHeader } from './AnalyticsHeader'
import { GraphLegend } from './GraphLegend'
import { ballSlices, boundaryShares, outTypesSeries } from './insights'
import { TeamChart } from './teamCharts'

interface CardProps {
  match: AnalysedMatch
}

/** On which balls of an over the boundaries came. */
export function BoundaryBallPercentage({ match }: CardProps) {
  const { t } = useTranslation()
  const { clubId, matchId, finalSince } = match
  const { data, isLoading } = useAnswer(getBoundryPercentagePerBallThunk, { clubId, matchId }, { finalSince })
  const slices = ballSlices(boundaryShares(data))
  // The card disappears once loading has ended without any slices. A list of zeros still counts as
  // slices, so it keeps the card.
  if (!isLoading && !slices.length) return null
  return (
    <AnalyticsHeader match={match} title={t('BOUNDARY_BALL_PERCENTAGE')}>
      {isLoading ? <ChartLoader /> : <LegendedRing slices={slices} />}
    </AnalyticsHeader>
  )
}

/** How the wickets fell. */
export function OutTypesBreakdownChart({ match }: CardProps) {
  const { t } = useTranslation()
  const { clubId, matchId, finalSince } = match
  // The loading state is that of this request, while the legend reads `match.charts`, so the bars
  // may be there while the legend still shows empty names and 0/0.
  const { data, isLoading } = useAnswer(getOutTypesBreakdownThunk, { clubId, matchId }, { finalSince })
  return (
    <TeamChart match={match} title={t('OUT_TYPES_BREAKDOWN')} series={outTypesSeries(data)} isLoading={isLoading}>
      {(series) => (
        <CustomizedBarGraph2
          data={series}
          angle={55}
          offset={20}
          renderLegend={<GraphLegend charts={match.charts} />}
        />
      )}
    </TeamChart>
  )
}
