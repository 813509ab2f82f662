/*
 * Lays out a fixture's facts as pairs of label and value: the series on a line of its own, then
 * two rows of two. The match type, series type, time and date go through a table or a formatter on
 * the way to FixtureFact, which draws one pair.
 */
import type { ViewStyle } from 'react-native'

import { getMatchType, SeriesType } from '#/core/cricketTables'
import { formatDate, formatTimeTo12Hour } from '#/core/dates'
import { useTranslation } from '#/i18n'
import type { FixtureDetails } from '#/scoring/engine'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

/** What kind of match it is, and when it is played. */
export function FixtureFacts({
  fixture: { seriesName, matchType, seriesType = '', time, date },
}: {
  fixture: FixtureDetails
}) {
  const { t } = useTranslation()
  // A series type that the table lacks is shown as it came, and a missing date is passed on as an
  // empty text.
  return (
    <Box style={facts}>
      <FixtureFact label={t('SERIES')} value={seriesName} />
      <HStack style={{ gap: 12 }}>
        <FixtureFact label={t('MATCH_TYPE')} value={getMatchType(matchType)} />
        <FixtureFact label={t('SERIES_TYPE')} value={SeriesType[seriesType as keyof typeof SeriesType] ?? seriesType} />
      </HStack>
      <HStack style={{ gap: 12 }}>
        <FixtureFact label={t('MATCH_TIME')} value={formatTimeTo12Hour(time)} />
        <FixtureFact label={t('MATCH_DATE')} value={formatDate({ dateString: date ?? '' })} />
      </HStack>
    </Box>
  )
}

/**
 * The flex of 1 makes two facts in a row share its width evenly.
 */
export const FixtureFact = ({ label, value }: { label: string; value?: string }) => (
  <Box style={{ flex: 1, gap: 3 }}>
    <Text variant="mediumText11DotColor">{label}</Text>
    <HtmlEntitiesText text={value} variant="semiBoldText13Black" />
  </Box>
)

const facts: ViewStyle = {
  gap: 12,
  padding: 14,
  ...frame,
}
