/*
 * Shows a player's line of the scorecard at once, from the route's parameters, and asks for the
 * figures behind his charts meanwhile. The four answers about his balls are waited for together;
 * then each chart appears only if it has something to draw. Raw answers pass through
 * `progression`, `runsBars` and `ballSlices` to become points, bars and slices. If none of them
 * brings figures, one placeholder stands for all charts.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { ScrollView } from 'react-native'

import { getMatchHeadersInfoThunk, getMatchInfoThunk } from '#/api/matches'
import {
  getBallByBallProgressionThunk,
  getBoundaryBallPercentageThunk,
  getDotBallPercentageThunk,
  getRunsBreakdownThunk,
} from '#/api/matchInsights'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { LegendedRing } from '#/ui/charts/ChartLegend'
import { CustomizedBarGraph } from '#/ui/charts/CustomizedBarGraph2'
import { CustomizedLineChart2 } from '#/ui/charts/CustomizedLineChart2'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { AnalyticsHeader } from '../analytics/AnalyticsHeader'
import { ballSlices } from '../analytics/insights'
import { PlayerStats } from '../mvp/PlayerStats'
import { progression, runsBars } from './performance'

/**
 * Matched by position with `details` of the row: for a batter `details[0]` stands under "Runs:",
 * for a bowler under "Overs:". A new title must take the place that its figure has there. A figure
 * that is missing shows as an empty text.
 */
const titles = {
  batter: ['Runs:', 'Balls:', '4s:', '6s:', 'SR:'],
  bowler: ['Overs:', 'Maiden:', 'Runs:', 'Wickets:', 'ER:'],
}

/** What one player did in a match: his line of the scorecard, and his balls as charts. */
export default function PlayerPerformanceScreen() {
  const { t } = useTranslation()
  const { params } = useRoute<RouteProp<RootRoutes, 'Player Performance Screen'>>()
  const { clubId, matchId, selectedPlayerData: row, playerType } = params
  const ids = { clubId, matchId }
  const player = { ...ids, playerId: row.playerId, playerType }
  const balls = useAnswer(getBallByBallProgressionThunk, player)
  // Asked for a batter only; for a bowler there are no arguments to ask with, and the chart of
  // runs stays away.
  const runs = useAnswer(
    getRunsBreakdownThunk,
    playerType === 'batter' ? { ...ids, playerId: row.playerId } : undefined,
  )
  const dots = useAnswer(getDotBallPercentageThunk, player)
  const boundaries = useAnswer(getBoundaryBallPercentageThunk, player)
  const info = useAnswer(getMatchInfoThunk, ids).data
  const headers = useAnswer(getMatchHeadersInfoThunk, ids).data

  // The match's info and headers are left out: they serve the headings of the charts, which
  // needn't wait for them.
  const isLoading = [balls, runs, dots, boundaries].some((answer) => answer.isLoading)
  const match = { ...ids, info, headers }
  // `progression` maps over its argument, and its default covers undefined only; anything else
  // that is no list would throw there, so it is kept out here.
  const course = Array.isArray(balls.data) ? progression(balls.data) : []
  // For a bowler the data is undefined, which gives two empty lists.
  const { times, totals } = runsBars(runs.data)
  // `totals` needs no test of its own: it is made from `times` and can't have bars when that has
  // none. Answers without data count as empty.
  const hasCharts = [course, times, dots.data, boundaries.data].some((figures) => figures?.length)
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <Box p={13}>
        <PlayerStats
          name={row.name}
          picture={row.logo}
          teamName={row.teamName}
          stats={titles[playerType].map((title, index) => ({ title, value: String(row.details[index] ?? '') }))}
        />
      </Box>
      {isLoading || !hasCharts ? (
        <NothingThere answer={{ ...balls, isLoading }} text={t('NO_DATA_FOUND')} hideImage />
      ) : (
        <ScrollView contentContainerStyle={{ gap: 18, paddingHorizontal: 5, paddingBottom: 20 }}>
          {course.length > 0 && (
            <AnalyticsHeader match={match} title="Ball by Ball progression">
              <CustomizedLineChart2 data={[course, []]} xAxisLabel="Balls" yAxisLabel="Runs" />
            </AnalyticsHeader>
          )}
          {times.length > 0 && (
            <AnalyticsHeader match={match} title="Runs Breakdown">
              {totals.length > 0 && <CustomizedBarGraph data={totals} xAxisLabel="Runs" yAxisLabel="Total" />}
              <CustomizedBarGraph data={times} xAxisLabel="Runs" yAxisLabel="No. of Times" />
            </AnalyticsHeader>
          )}
          {[
            { title: 'Dot Ball Percentage', shares: dots.data },
            { title: 'Boundary Ball Percentage', shares: boundaries.data },
          ].map(
            ({ title, shares }) =>
              Array.isArray(shares) &&
              shares.length > 0 && (
                <AnalyticsHeader key={title} match={match} title={title}>
                  <LegendedRing slices={ballSlices(shares)} />
                </AnalyticsHeader>
              ),
          )}
        </ScrollView>
      )}
    </Box>
  )
}
