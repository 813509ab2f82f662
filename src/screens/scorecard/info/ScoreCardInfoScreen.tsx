/*
 * Stacks the sections of the info tab, with two ad banners between them. The match's `info` comes
 * in through the props, and without it a placeholder takes the whole tab. The sections receive the
 * page as it is; those on form, encounters and players fetch their own data and deal with their
 * own waiting, so a slow one doesn't hold up the others.
 */
import { getMatchInfoThunk } from '#/api/matches'
import { useAnswer } from '#/core/answers/useAnswer'
import { getMatchType } from '#/core/cricketTables'
import { formatDate } from '#/core/dates'
import { scorecardAdUnitIds } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { InlineAdBanner } from '#/ui/ads/ads'
import { DetailsStatsCard } from '#/ui/controls/cards/DetailsStatsCard'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { MatchTabProps } from '../matchTabs'
import { InfoSection } from './InfoSection'
import { PlayersToWatchOut } from './PlayersToWatchOut'
import { PreviousEncounters } from './PreviousEncounters'
import { RecentForms } from './RecentForms'
import { SquadsComponent } from './SquadsComponent'
import { VenueStats } from './VenueStats'

/** The info tab of a match: who plays, when and where, and what went before. */
export function ScoreCardInfoScreen(page: MatchTabProps) {
  const { t } = useTranslation()
  const { clubId, matchId, info } = page
  // Asked for if `info` is missing, and the answer goes to the placeholder alone. The tab itself
  // fills once the owner passes `info` down.
  const missing = useAnswer(getMatchInfoThunk, info ? undefined : { clubId, matchId })
  if (!info) return <NothingThere answer={missing} text={t('NO_DATA_FOUND')} hideImage />
  // The banners take the first two entries of `scorecardAdUnitIds`; with fewer entries, reading
  // `id` would throw and take the tab down.
  return (
    <Box p={13} style={{ gap: 15 }}>
      <SquadsComponent {...page} />
      <InlineAdBanner adUnitId={scorecardAdUnitIds[0]!.id} height={300} />
      <MatchDetails {...page} />
      <RecentForms {...page} />
      <InlineAdBanner adUnitId={scorecardAdUnitIds[1]!.id} />
      <PreviousEncounters {...page} />
      <PlayersToWatchOut {...page} />
      <VenueStats {...page} />
    </Box>
  )
}

function MatchDetails({ clubId, matchId, info, headers }: MatchTabProps) {
  const { t } = useTranslation()
  // The par score chart is offered between the end of the first innings and the end of the match.
  // Missing headers rule it out twice over: `Number(undefined)` is NaN, which is not above 0, and
  // undefined is not 0. In the data below, the umpires' row is dropped when there are none, while
  // the other rows stay even without a value.
  const isChaseOn = Number(headers?.isFirstInningsCompleted) > 0 && headers?.isComplete === 0
  return (
    <InfoSection title={t('MATCH_DETAILS')}>
      <DetailsStatsCard
        data={[
          [
            { label: t('MATCH_ID'), value: headers?.matchID },
            { label: t('MATCH_TYPE'), value: getMatchType(info?.matchType) },
          ],
          { label: t('TOSS'), value: headers?.tossDetails },
          { label: t('SERIES'), value: info?.seriesName },
          [
            { label: t('TIMINGS'), value: info?.timings },
            { label: t('MATCH_DATE'), value: formatDate({ dateString: headers?.matchDate ?? '' }) },
          ],
          ...(info?.umpires ? [{ label: t('UMPIRES'), value: info.umpires }] : []),
        ]}
      >
        {isChaseOn && (
          <Pressable onPress={() => openScreen('PARSCORE CHART', { clubId, matchId })} style={pill}>
            <Text variant="mediumText10White">{t('PARSCORE_CHART')}</Text>
          </Pressable>
        )}
      </DetailsStatsCard>
    </InfoSection>
  )
}

/**
 * `as const` keeps 'flex-start' a literal type; widened to string it would not be accepted as a
 * style value.
 */
const pill = {
  alignSelf: 'flex-start',
  marginVertical: 12,
  paddingHorizontal: 12,
  paddingVertical: 7,
  borderRadius: 15,
  backgroundColor: newDesignColors.black,
} as const
