/*
 * Shows the series, match type, date, time and teams of the fixture above the lists of players.
 * The fixture comes in as a prop, while the store's createMatch state says whether the club's
 * players may be used and whether they are shown. If they may, a link opens the screen that picks
 * them and a switch writes showClubPlayers back to the store. The link passes a clubId but no
 * matchId, and that makes the opened screen work on the new match instead of a running one.
 */
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { getMatchType } from '#/core/cricketTables'
import { formatDate, formatTimeTo12Hour } from '#/core/dates'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { FixtureDetails } from '#/scoring/engine'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Switch } from '#/ui/kit/Switch'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { setShowClubPlayers } from '../createMatchSlice'
import { FixtureTeams } from '../FixtureTeams'

/** The fixture whose teams are picked. Where clubs lend each other's teams players, it leads to them. */
export function SelectionCard({ fixture }: { fixture: FixtureDetails }) {
  const { t } = useTranslation()
  // Takes the whole createMatch state, so the card is drawn again on any change to it, a picked
  // player included.
  const { matchDetails, showClubPlayers } = useSelector((state: RootState) => state.createMatch)
  // False as well while there are no match details. It governs the link and the switch together,
  // so they appear or go as a pair. The Boolean matters in the JSX below: a bare 0 or empty string
  // in front of && would itself be rendered, and React Native accepts text only inside a Text.
  const mayAskClub = Boolean(matchDetails?.clubStructure)
  return (
    <Box p={13} style={{ gap: 10 }}>
      {mayAskClub && (
        <HStack style={styles.line}>
          <HtmlEntitiesText text={fixture.seriesName} variant="semiBoldText13Black" isTruncated style={{ flex: 1 }} />
          <CustomButton
            type="link"
            title={t('ADD_PLAYERS_FROM_CLUB')}
            textVariant="semiBoldText12Primary"
            prefix={<Icon name="add" size={18} />}
            pressableStyle={{ minHeight: 40 }}
            onPress={() => openScreen('AddPlayersFromClub', { clubId: fixture.clubId })}
          />
        </HStack>
      )}
      <Box style={styles.card}>
        <HStack style={styles.line}>
          <Box style={{ flex: 1, gap: 3 }}>
            <HtmlEntitiesText text={fixture.seriesName} variant="mediumText12Orange" isTruncated />
            <Text variant="mediumText11DotColor">{getMatchType(fixture.matchType)}</Text>
          </Box>
          <Box style={{ alignItems: 'flex-end', gap: 3 }}>
            <Text variant="semiBoldText12Black">{formatTimeTo12Hour(fixture.time)}</Text>
            <Text variant="mediumText11DotColor">{formatDate({ dateString: fixture.date ?? '' })}</Text>
          </Box>
        </HStack>
        <FixtureTeams fixture={fixture} />
      </Box>
      {mayAskClub && (
        <HStack style={styles.line}>
          <Text variant="semiBoldText12Black">{t('CLUB_PLAYERS')}</Text>
          <Switch
            label={t('CLUB_PLAYERS')}
            value={showClubPlayers}
            onValueChange={(show) => dispatch(setShowClubPlayers(show))}
          />
        </HStack>
      )}
    </Box>
  )
}

/**
 * The shared frame is spread last in the card, so it wins wherever it sets the same property.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 14,
    ...frame,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
