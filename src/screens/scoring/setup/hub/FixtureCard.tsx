/*
 * Draws one fixture as a pressable card: the series and how the match stands on top, then the
 * ground or the time, the two teams, and a last line with the streamer and the match type. The
 * caller's isUpcoming flag, not the fixture's own data, picks between the two layouts. A press
 * first dispatches the fixture as the selected one and then calls the caller's handler, so the
 * handler runs with the selection already dispatched.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

import { getMatchType } from '#/core/cricketTables'
import { openLink } from '#/core/deviceActions'
import { formatDate, formatTimeTo12Hour } from '#/core/dates'
import { glDispatch } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { setSelectedFixtureDetails, type FixtureDetails } from '#/scoring/engine'
import { Avatar } from '#/ui/controls/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/HtmlEntitiesText'
import { frame } from '#/ui/theme/frame'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon, IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface FixtureCardProps {
  fixture: FixtureDetails
  /** A fixture that is still to come shows where and when in place of how it stands. */
  isUpcoming?: boolean
  /**
   * Adds an icon without a handler of its own; it is a mark on the card, not a separate button.
   */
  showMore?: boolean
  onPress?: (fixture: FixtureDetails) => void
  style?: StyleProp<ViewStyle>
}

/**
 * Lowering the text first is what turns "INNINGS BREAK" into "Innings Break". The pattern takes a
 * letter together with the space before it, so a letter after a hyphen stays small.
 */
const capitalised = (text: string) => text.toLowerCase().replace(/(^|\s)\S/g, (letter) => letter.toUpperCase())

/** A fixture of the league. A press also makes it the one that scoring works on. */
export function FixtureCard({ fixture, isUpcoming = false, showMore = false, onPress, style }: FixtureCardProps) {
  const { t } = useTranslation()
  const { seriesName, ground, date, streamerName, matchType } = fixture
  const time = formatTimeTo12Hour(fixture.time)
  // Empty parts are dropped before joining, so a fixture with just a date or just a time gets no
  // stray dot, and one with neither gives an empty string.
  const whenPlayed = [date && formatDate({ dateString: date }), time].filter(Boolean).join('  •  ')
  return (
    <Pressable
      onPress={() => {
        // Happens even where no onPress is given: pressing such a card still changes the
        // selection.
        glDispatch(setSelectedFixtureDetails(fixture))
        onPress?.(fixture)
      }}
      style={[styles.card, style]}
    >
      <HStack style={styles.line}>
        <HtmlEntitiesText text={seriesName} variant="mediumText12Orange" isTruncated style={{ flex: 1 }} />
        {!isUpcoming && <Standing fixture={fixture} />}
        {showMore && <Icon name="more" size={18} />}
      </HStack>
      <HtmlEntitiesText text={isUpcoming ? ground : whenPlayed} variant="mediumText11DotColor" isTruncated />

      <HStack style={styles.line}>
        <Box style={{ flex: 1, gap: 8 }}>
          <Team name={fixture.teamOneName} logo={fixture.t1_logo_file_path} />
          <Team name={fixture.teamTwoName} logo={fixture.t2_logo_file_path} />
        </Box>
        {isUpcoming && (
          <Box style={{ alignItems: 'flex-end', gap: 4 }}>
            <Text variant="semiBoldText13Primary">{time}</Text>
            <Text variant="mediumText11DotColor">{date}</Text>
          </Box>
        )}
      </HStack>

      <HStack style={styles.line}>
        <Text variant="mediumText11DotColor" isTruncated style={{ flex: 1 }}>
          {!!streamerName && (
            <>
              <Text variant="mediumText11Orange">{streamerName}</Text> {t('IS_STREAMING_THE_GAME')}
            </>
          )}
        </Text>
        <Text variant="mediumText11DotColor">{getMatchType(matchType)}</Text>
      </HStack>
    </Pressable>
  )
}

const Team = ({ name, logo }: { name?: string; logo?: string }) => (
  <HStack style={styles.line}>
    <Avatar size={26} fontSize={10} title={name} logoFilePath={logo} />
    <HtmlEntitiesText text={name} variant="semiBoldText13Black" isTruncated style={{ flex: 1 }} />
  </HStack>
)

/** How the match stands, and the way to its video. */
function Standing({ fixture: { youtubePublicUrl, isComplete, status } }: Pick<FixtureCardProps, 'fixture'>) {
  // The check is for the number 1 exactly. Any other value, a missing one included, gets the red
  // dot with the status, or with the text for live when the status is empty.
  const { t } = useTranslation()
  return (
    <HStack style={styles.line}>
      {!!youtubePublicUrl && (
        <IconButton name="video" label="Video" size={18} onPress={() => void openLink(youtubePublicUrl)} />
      )}
      {isComplete === 1 ? (
        <Text variant="mediumText11Green">{t('COMPLETED')}</Text>
      ) : (
        <>
          <Box w={7} h={7} rounded={4} bg={newDesignColors.liveRed} />
          <Text variant="mediumText11">{status ? capitalised(status) : t('LIVE')}</Text>
        </>
      )}
    </HStack>
  )
}

/**
 * The shared frame is spread last in the card, so it wins over the gap and padding here if it sets
 * the same keys.
 */
const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 14,
    ...frame,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
