/*
 * Shows how a ground has treated the side batting first and the side batting second, in wins and
 * average scores. The question goes through useFixtureAnswer, which asks by the fixture named in
 * the match information. The answer's data fills the card, and without data the whole answer goes
 * to the placeholder.
 */
import { getMatchResultsAtGroundThunk } from '#/api/matches'
import { useTranslation } from '#/i18n'
import { DetailsStatsCard } from '#/ui/controls/cards/DetailsStatsCard'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'

import type { MatchTabProps } from '../matchTabs'
import { InfoSection } from './InfoSection'
import { useFixtureAnswer } from './useFixtureAnswer'

/** How matches have gone on this ground. */
export function VenueStats(page: MatchTabProps) {
  const { t } = useTranslation()
  const results = useFixtureAnswer(getMatchResultsAtGroundThunk, page)
  // An empty location becomes "-" and an empty address is dropped, so the ground reads "-, Main
  // Road" or just "Oval".
  const venue = results.data
  return (
    <InfoSection title={t('VENUE_STATS')} isLoading={results.isLoading}>
      {venue ? (
        <DetailsStatsCard
          data={[
            { label: t('GROUND_NAME'), value: [venue.location || '-', venue.address].filter(Boolean).join(', ') },
            [
              { label: t('MATCHES_WON_BATTING_FIRST'), value: venue.matchesWonBattingFirst },
              { label: t('MATCHES_WON_BATTING_SECOND'), value: venue.matchesWonBattingSecond },
            ],
            [
              { label: t('AVERAGE_SCORE_BATTING_FIRST'), value: venue.avgScoreBattingFirst },
              { label: t('AVERAGE_SCORE_BATTING_SECOND'), value: venue.avgScoreBattingSecond },
            ],
          ]}
        />
      ) : (
        <NothingThere answer={results} text={t('NO_DATA_FOUND')} hideImage />
      )}
    </InfoSection>
  )
}
