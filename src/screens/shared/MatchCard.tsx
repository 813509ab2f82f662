/*
 * Draws a match with its two sides, their scores and how it stands, either as an ordinary card or,
 * with isResult, as one of a results list with a button for its streams. The data comes as a
 * MatchSummary; scoresOf picks the scores of each side and Scores prints them. Outcome fills the
 * last line beside the match type with the result or the time of the last update.
 */
import { Fragment } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

import { getMatchType } from '#/core/cricketTables'
import { formatDate, formatTime } from '#/core/dates'
import { useTranslation } from '#/i18n'
import { CardWithButtons } from '#/ui/controls/cards/CardWithButtons'
import { TeamComponent } from '#/ui/controls/cards/TeamComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { scoresOf, type MatchSummary } from './matchSummary'
import { Standing } from './Standing'
import { StreamButton } from './StreamButton'

interface MatchCardProps {
  match: MatchSummary
  onPress?: () => void
  /** A card of a list of results, with the way to the match's videos. */
  isResult?: boolean
  /** Gives a card of a result its "more" button. */
  onMore?: () => void
  showScores?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * Only the first letter of the whole text is raised: 'MATCH ABANDONED' gives 'Match abandoned'.
 * Undefined gives an empty string.
 */
const sentence = (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()

/** A match with its scores. */
export function MatchCard({ match, onPress, isResult = false, onMore, showScores = true, style }: MatchCardProps) {
  const { t } = useTranslation()
  const { seriesName, date, time, ground, sides, isComplete, status, streams, matchType } = match
  // A number is a flag here: 0 gives nothing and 1 the translated LIVE. A text is shown as a
  // sentence.
  const standing = typeof status === 'number' ? (status ? t('LIVE') : '') : sentence(status)
  // Missing parts drop out, so a date alone has no bullet after it. The bullet before the ground
  // is drawn separately, and only if there is text on both sides of it.
  const played = [date && formatDate({ dateString: date }), time && formatTime(time)].filter(Boolean).join('  •  ')
  return (
    <CardWithButtons
      label={`${sides[0].name ?? ''} vs ${sides[1].name ?? ''}`}
      onPress={onPress}
      style={[styles.card, style]}
    >
      <HStack style={[styles.line, isResult && { alignItems: 'flex-start' }]}>
        <HtmlEntitiesText
          text={seriesName}
          variant={isResult ? 'mediumText12Orange' : 'semiBoldText12Black'}
          isTruncated={!isResult}
          style={{ flex: 1 }}
        />
        {isResult && <StreamButton links={streams} />}
        <Standing isComplete={isComplete} status={standing} />
        {onMore && <IconButton name="more" label="More" size={18} onPress={onMore} />}
      </HStack>
      <HStack style={styles.place}>
        <Text variant="mediumText11DotColor">{played}</Text>
        {!!played && !!ground && <Text variant="mediumText11DotColor">•</Text>}
        <HtmlEntitiesText text={ground} variant="mediumText11DotColor" isTruncated style={styles.ground} />
      </HStack>
      {sides.map(({ name, logo }, row) => (
        <TeamComponent key={row} teamName={name} logo={logo}>
          {showScores && <Scores scores={scoresOf(match, row as 0 | 1, isResult)} />}
        </TeamComponent>
      ))}
      <HStack style={styles.line}>
        <Outcome match={match} isResult={isResult} />
        <HtmlEntitiesText text={getMatchType(matchType)} variant="mediumText11DotColor" style={styles.stage} />
      </HStack>
    </CardWithButtons>
  )
}

/**
 * Several innings share one line: 210 and 145/3 give '210 & 145/3'. Overs follow their own score
 * and are left out when empty.
 */
const Scores = ({ scores }: { scores: ReturnType<typeof scoresOf> }) => (
  <Text variant="cardText">
    {scores.map(({ score, overs }, index) => (
      <Fragment key={index}>
        {index > 0 && ' & '}
        {score}
        {!!overs && <Text variant="mediumText10DotColor"> {overs}</Text>}
      </Fragment>
    ))}
  </Text>
)

/** The result. Before there is one, when the match was last heard of. */
function Outcome({ match, isResult }: Pick<MatchCardProps, 'isResult'> & { match: MatchSummary }) {
  const { t } = useTranslation()
  const { isComplete, seriesType, result, lastUpdated } = match
  // A complete match shows its result. So does an unfinished Test that has a result text, but only
  // outside a results list; there it goes on to the time of the last scoring.
  if (isComplete === 1 || (!isResult && seriesType === 'Test' && result)) {
    return <HtmlEntitiesText text={result} variant="mediumText11" style={styles.outcome} />
  }
  // With nothing on the left, the match type still keeps to the right edge by its own auto margin.
  if (!lastUpdated) return null
  return (
    <Text variant="mediumText11DotColor" style={styles.outcome}>
      {t(isResult ? 'LAST_SCORED' : 'LAST_UPDATED')}{' '}
      <Text variant={isResult ? 'semiBoldText11Red' : 'mediumText11Orange'}>{lastUpdated}</Text>
    </Text>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 14, ...frame },
  line: { alignItems: 'center', gap: 8 },
  place: { alignItems: 'center', gap: 6 },
  ground: { flexShrink: 1, maxWidth: '60%' },
  outcome: { flex: 1 },
  stage: { marginLeft: 'auto' },
})
