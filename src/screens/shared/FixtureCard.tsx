/*
 * Draws one fixture in three looks: one not marked as upcoming with its standing and stream, one
 * still to come with place, time and day, and one the user plays in with his role and his team's
 * answers. Two flags select the look, and isUpcoming follows showAnswers unless it is given, so a
 * card with answers counts as upcoming by default. The card passes the whole fixture down to
 * Answers or Stream, which fill the last line. Answers also takes the current time from useNow for
 * its countdown.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

import type { FixtureListItem } from '#/api/fixtures'
import { getMatchType } from '#/core/cricketTables'
import { calculateTimeDifference, formatDate, formatTimeTo12Hour, isToday } from '#/core/dates'
import { decodeEntities } from '#/core/decodeEntities'
import { useNow } from '#/core/useNow'
import { useTranslation } from '#/i18n'
import { AvailabilityIcon } from '#/screens/shared/availability'
import { CardWithButtons } from '#/ui/controls/cards/CardWithButtons'
import { TeamComponent } from '#/ui/controls/cards/TeamComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon, IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { Standing } from './Standing'
import { StreamButton } from './StreamButton'

/**
 * Generic so that onPress and onMore hand back the caller's own, possibly richer, type of fixture.
 */
interface FixtureCardProps<Fixture> {
  fixture: Fixture
  /** A fixture that is still to come shows where and when in place of how it stands. */
  isUpcoming?: boolean
  /** One that the user plays in: his part in it and how his team has answered. */
  showAnswers?: boolean
  onPress?: (fixture: Fixture) => void
  /** Gives the card a "more" button. */
  onMore?: (fixture: Fixture) => void
  style?: StyleProp<ViewStyle>
}

/**
 * Lowers the whole text first, so text in capitals comes out right too: 'IN PROGRESS' gives 'In
 * Progress'. A letter is raised only at the start or after white space, so 'ALL-ROUNDER' gives
 * 'All-rounder'.
 */
const capitalised = (text: string) => text.toLowerCase().replace(/(^|\s)\S/g, (letter) => letter.toUpperCase())

/** A fixture of a league. */
export function FixtureCard<Fixture extends FixtureListItem>({
  fixture,
  showAnswers = false,
  isUpcoming = showAnswers,
  onPress,
  onMore,
  style,
}: FixtureCardProps<Fixture>) {
  const { t } = useTranslation()
  // An empty or absent status is shown as the translated LIVE, whatever isComplete says; that flag
  // goes to Standing as it is.
  const { seriesName, date, playerRole, isComplete, status } = fixture
  const time = formatTimeTo12Hour(fixture.time)
  // A fixture without a date gives an empty string, which the looks treat differently: an upcoming
  // card puts 'TBD' in its place, while the others drop it from the joined line, so no bullet
  // stands beside a gap.
  const day = date ? formatDate({ dateString: date }) : ''
  // Only an upcoming card shows the place; when isUpcoming is false the same line holds the day
  // and time.
  const ground = showAnswers ? fixture.location : fixture.ground
  return (
    <CardWithButtons
      label={`${fixture.teamOneName ?? ''} vs ${fixture.teamTwoName ?? ''}`}
      onPress={onPress && (() => onPress(fixture))}
      style={[styles.card, style]}
    >
      <HStack style={styles.line}>
        <HtmlEntitiesText text={seriesName} variant="mediumText12Orange" isTruncated style={{ flex: 1 }} />
        {!isUpcoming && <StreamButton links={fixture.youtubePublicUrl} />}
        {!isUpcoming && <Standing isComplete={isComplete} status={status ? capitalised(status) : t('LIVE')} />}
        {showAnswers && !!playerRole && (
          <HStack style={styles.count}>
            <Icon name="user" size={14} />
            <Text variant="mediumText11">{capitalised(playerRole)}</Text>
          </HStack>
        )}
        {onMore && <IconButton name="more" label="More" size={18} onPress={() => onMore(fixture)} />}
      </HStack>
      <HtmlEntitiesText
        text={isUpcoming ? ground : [day, time].filter(Boolean).join('  •  ')}
        variant="mediumText11DotColor"
        isTruncated
      />

      <HStack style={styles.line}>
        <Box style={{ flex: 1, gap: 8 }}>
          <TeamComponent logoSize={26} teamName={fixture.teamOneName} logo={fixture.t1_logo_file_path} />
          <TeamComponent logoSize={26} teamName={fixture.teamTwoName} logo={fixture.t2_logo_file_path} />
        </Box>
        {isUpcoming && (
          <Box style={{ alignItems: 'flex-end', gap: 4 }}>
            <Text variant="semiBoldText13Primary">{time}</Text>
            <Text variant="mediumText11DotColor">{day || 'TBD'}</Text>
          </Box>
        )}
      </HStack>

      <HStack style={styles.line}>{showAnswers ? <Answers {...fixture} /> : <Stream {...fixture} />}</HStack>
    </CardWithButtons>
  )
}

/** How the team has answered, and whether it stands or how long it has. */
function Answers({ countOfPlayerStatus = {}, date, time }: FixtureListItem) {
  const { t } = useTranslation()
  // The default of an empty object covers a fixture without counts: the three values are then
  // undefined and each is shown as 0.
  const { countOfAvailablePlayers, countOfNotAvailablePlayers, countOfNotSurePlayers } = countOfPlayerStatus
  // Keyed by the codes that AvailabilityIcon takes, so one loop draws icon and number together. A
  // new code needs an entry both here and in that loop.
  const counts = { A: countOfAvailablePlayers, NA: countOfNotAvailablePlayers, NS: countOfNotSurePlayers }
  const now = useNow()
  // Worked out only on the day of the match, as isToday judges it against the same now; otherwise
  // this is false and the right-hand corner stays blank. A finalized team is checked first there,
  // so its tick replaces the countdown even on match day.
  const timeLeft = isToday(date, now) && calculateTimeDifference({ date, time }, now)
  return (
    <>
      {(['A', 'NA', 'NS'] as const).map((code) => (
        <HStack key={code} style={styles.count}>
          <AvailabilityIcon code={code} />
          <Text variant="mediumText11">{counts[code] ?? 0}</Text>
        </HStack>
      ))}
      <HStack style={[styles.count, { marginLeft: 'auto' }]}>
        {countOfPlayerStatus.isTeamFinalized ? (
          <>
            <Icon name="check" size={14} color={newDesignColors.liveGreen} />
            <Text variant="mediumText11">{t('FINALIZED')}</Text>
          </>
        ) : (
          !!timeLeft && (
            <Text variant="mediumText11">
              Starts in <Text variant="mediumText11Orange">{timeLeft}</Text>
            </Text>
          )
        )}
      </HStack>
    </>
  )
}

/** Who streams the match, and its stage. */
function Stream({ streamerName, matchType }: FixtureListItem) {
  // The first text takes all the free width even without a streamer, which keeps the match type at
  // the right edge.
  const { t } = useTranslation()
  return (
    <>
      <Text variant="mediumText11DotColor" isTruncated style={{ flex: 1 }}>
        {!!streamerName && (
          <>
            <Text variant="mediumText11Orange">{decodeEntities(streamerName)}</Text> {t('IS_STREAMING_THE_GAME')}
          </>
        )}
      </Text>
      <Text variant="mediumText11DotColor">{getMatchType(matchType)}</Text>
    </>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 14, ...frame },
  line: { alignItems: 'center', gap: 8 },
  count: { alignItems: 'center', gap: 4 },
})
