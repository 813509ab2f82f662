/*
 * Names both teams beside their colours, with a score such as "150/6", for use under a chart.
 */
import type { ChartDataSets } from '#/api/matchInsights'
import { LegendLine } from '#/ui/charts/ChartLegend'
import { chartColorsObj } from '#/ui/charts/points'
import { HStack } from '#/ui/kit/Box'

/** The two teams in their colours, with their scores. */
export const GraphLegend = ({ charts }: { charts?: ChartDataSets }) => (
  <HStack pt={12} style={{ alignSelf: 'stretch', justifyContent: 'space-evenly' }}>
    {([1, 2] as const).map((team) => {
      // Without figures the score reads "0/0" and the name stays empty, so the legend can be drawn
      // before the charts have arrived.
      const score = `${charts?.[`team${team}TotalRuns`] ?? 0}/${charts?.[`team${team}TotalWickets`] ?? 0}`
      return (
        <LegendLine
          key={team}
          color={chartColorsObj[team - 1]!}
          text={`${charts?.[`team${team}Name`] ?? ''} (${score})`}
          style={{ width: '40%' }}
        />
      )
    })}
  </HStack>
)
