/*
 * Shows the extras of a match as a pie with a legend, for one team or for both added up. The
 * filter of the header stores the id of the picked team, and with it the slices are worked out
 * afresh on each render. A loader, a notice that there is no data or a sentence about no extras
 * takes the place of the pie when there is nothing to draw.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { useTranslation } from '#/i18n'
import { LegendLine } from '#/ui/charts/ChartLegend'
import { ChartLoader } from '#/ui/charts/ChartLoader'
import { CustomizedPieChart } from '#/ui/charts/CustomizedPieChart'
import { NoDataComponent } from '#/ui/controls/placeholders/NoDataComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

import type { AnalysedMatch } from './analysedMatch'
import { AnalyticsHeader } from './AnalyticsHeader'
import { extrasSlices } from './insights'

export function ExtrasChart({ match }: { match: AnalysedMatch }) {
  const { t } = useTranslation()
  const { charts, isLoading } = match
  // These ids are compared strictly in `extrasSlices`: 'both' adds the teams up, '1' and '2' pick
  // one, and any other value, even the number 1, gives zeros.
  const [teamId, setTeamId] = useState<string | number>('both')
  return (
    <AnalyticsHeader match={match} title={t('EXTRAS')} filter={{ onSave: ({ team }) => setTeamId(team.id) }}>
      {isLoading ? (
        <ChartLoader />
      ) : charts ? (
        <Extras slices={extrasSlices(charts.extras, teamId)} />
      ) : (
        <NoDataComponent />
      )}
    </AnalyticsHeader>
  )
}

function Extras({ slices }: { slices: ReturnType<typeof extrasSlices> }) {
  const { t } = useTranslation()
  // There is a slice for each kind even without figures, so the values tell whether there were
  // extras, not the length.
  if (slices.every(({ value }) => value === 0)) {
    return (
      <Text variant="mediumText12Black" py={15} style={{ textAlign: 'center' }}>
        {t('NO_EXTRAS_BOWLED')}
      </Text>
    )
  }
  return (
    <Box style={{ alignItems: 'center' }}>
      <HStack style={styles.legend}>
        {slices.map(({ text, color }) => (
          <LegendLine key={text} color={color} text={text} style={styles.kind} />
        ))}
      </HStack>
      <CustomizedPieChart
        data={slices.map(({ value }) => ({ x: '', y: value }))}
        colorScale={slices.map(({ color }) => color)}
      />
    </Box>
  )
}

const styles = StyleSheet.create({
  legend: { alignSelf: 'stretch', flexWrap: 'wrap', rowGap: 10, paddingTop: 14, paddingHorizontal: 24 },
  kind: { width: '50%' },
})
