/*
 * Lays out a fixture that the route's params bring along whole, so the screen asks the service for
 * nothing. The two sides come first, each a button to its team's page, then a card with the
 * match's details and its umpires. Missing values show as 'N/A', but the rows for ground and match
 * manager are left out instead.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'

import { getMatchType } from '#/core/cricketTables'
import { formatDate, formatTimeTo12Hour } from '#/core/dates'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { DetailsStatsCard } from '#/ui/controls/cards/DetailsStatsCard'
import { TeamComponent } from '#/ui/controls/cards/TeamComponent'
import { Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { umpiresOf } from './umpires'

/** What is planned for a fixture, and the ways to its teams. */
export default function FixtureDetailsScreen() {
  const { t } = useTranslation()
  // The route's `clubId` is a fallback: a team's page opens with the club of the schedule when
  // that has one.
  const { schedule, clubId = '' } = useRoute<RouteProp<RootRoutes, 'FixtureDetailsScreen'>>().params
  const { matchId, matchType, fixtureId, seriesId, seriesName, ground, matchManager, time, date } = schedule
  // Both sides may still be unknown and so have the same missing id, which is why the list below
  // uses the index as key; the order of the two never changes.
  const sides = [
    { teamId: schedule.teamOne, name: schedule.teamOneName, logo: schedule.t1_logo_file_path },
    { teamId: schedule.teamTwo, name: schedule.teamTwoName, logo: schedule.t2_logo_file_path },
  ]
  // In the card's data, a nested array keeps two details together, while a bare object stands
  // alone. The time loses one leading zero, so a formatted '07:30 PM' shows as '7:30 PM'; if
  // formatting gives an empty text, the raw time is shown, and 'N/A' if that is missing too.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text variant="semiBoldText15Black">{t('TEAMS')}</Text>
      {sides.map(({ teamId, name, logo }, index) => (
        <Pressable
          key={index}
          // A side that isn't known yet has no page.
          disabled={!teamId}
          onPress={() =>
            teamId && openScreen('LeagueTeamTabs', { clubId: schedule.clubId || clubId, teamId, seriesId })
          }
          style={styles.team}
        >
          <TeamComponent logoSize={35} teamName={name} logo={logo}>
            {!!teamId && <Icon name="forward" size={18} />}
          </TeamComponent>
        </Pressable>
      ))}
      <Text variant="semiBoldText15Black">{t('MATCH_DETAILS')}</Text>
      <DetailsStatsCard
        data={[
          [
            { label: t('MATCH_ID'), value: matchId ?? 'N/A' },
            { label: t('MATCH_TYPE'), value: getMatchType(matchType) || 'N/A' },
          ],
          { label: t('FIXTURE_ID'), value: fixtureId ?? 'N/A' },
          { label: t('SERIES'), value: seriesName ?? 'N/A' },
          ...(ground ? [{ label: 'Ground', value: ground }] : []),
          ...(matchManager ? [{ label: 'Match Manager', value: matchManager }] : []),
          [
            { label: t('TIMINGS'), value: formatTimeTo12Hour(time).replace(/^0/, '') || time || 'N/A' },
            { label: t('MATCH_DATE'), value: date ? formatDate({ dateString: date }) : 'N/A' },
          ],
          { label: t('UMPIRES'), value: umpiresOf(schedule) },
        ]}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: 13 },
  team: { ...frame, padding: 12 },
})
