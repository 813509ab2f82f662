/*
 * Draws the two kinds of row in the commentary: a ball or comment, and the card that sums up an
 * over. The rows come from commentaryRows, whose helpers also decide here which entries get a mark
 * and how it is written. The series type runs through both components, because "100b" counts balls
 * where other matches count overs.
 */
import { StyleSheet } from 'react-native'

import type { BallByBallEntry, BallByBallOver } from '#/api/scorecards'
import { useTranslation } from '#/i18n'
import { calculateOverNumber, getBallColor } from '#/scoring/engine/arithmetic'
import { isPenalty, isRemark } from '#/scoring/engine/ballTypes'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HtmlText } from '#/ui/controls/texts/HtmlText'
import { Box, HStack } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { ballLabel, ballRange, hasMark, showRuns, type CommentaryRow } from './commentaryRows'

/** Stands in the comment that the scorer's app writes when an impact player comes in. */
const impactPlayerComes = ', comes in as impact player replacing'

/**
 * The batter's name comes from the row and not from the entry, because commentaryRows may have
 * borrowed it from the row below.
 */
type CommentaryProps = Pick<CommentaryRow, 'batsmanName' | 'isLast'> & { entry: BallByBallEntry; seriesType?: string }

/** A ball and what the scorer wrote about it, or a comment alone. */
export function BallByBallCommentary({ entry, batsmanName, isLast, seriesType }: CommentaryProps) {
  const { runs, commentary, bowlerName } = entry
  // From here on a dot ball is "0", both in the chip and in the choice of its colour.
  const runsDisplay = showRuns(entry.runsDisplay)
  // This is narrower than hasMark: a wicket written as a remark gets a chip but no line of names.
  // If one of the two names is missing, the other stands alone without " to ".
  const isDelivery = !isRemark(entry) && !isPenalty(entry)
  return (
    <Box px={13}>
      <HStack style={styles.ball}>
        <Box w={30} style={{ alignItems: 'center', gap: 3 }}>
          {commentary?.includes(impactPlayerComes) ? (
            <Icon name="back" size={18} color={newDesignColors.liveGreen} />
          ) : (
            hasMark(entry) && (
              <>
                <Box bg={getBallColor({ runsDisplay, runs })} style={styles.chip}>
                  <Text variant="semiBoldText10White" isTruncated>
                    {runsDisplay}
                  </Text>
                </Box>
                <Text variant="mediumText10DotColor">{ballLabel(entry, seriesType)}</Text>
              </>
            )
          )}
        </Box>
        <Box style={{ flex: 1, gap: 3 }}>
          {isDelivery && (
            <HtmlEntitiesText
              text={[bowlerName, batsmanName].filter(Boolean).join(' to ')}
              variant="semiBoldText12Black"
            />
          )}
          {!!commentary && <HtmlText text={commentary} variant="regularText12Black" />}
        </Box>
      </HStack>
      {!isLast && <Divider />}
    </Box>
  )
}

interface EndOfOverProps {
  over: BallByBallOver
  teamName?: string
  seriesType?: string
}

/** What happened in an over, and how the batters and the bowler stand after it. */
export function EndOfOverComponent({ over, teamName = '', seriesType }: EndOfOverProps) {
  // The balls arrive with the latest first, so they are reversed to read from left to right as
  // they were bowled: "4", "1", "." becomes "0  1  4". The filter has already made a new array, so
  // reversing it leaves the feed as it was.
  const { t } = useTranslation()
  // This switches three things together: the heading, the number below it and the bowler's first
  // figure. Overs are counted from 0, so overNum 3 shows as 4, while in "100b" it shows as a range
  // such as "16 - 20".
  const isHundred = seriesType === '100b'
  // Without these defaults a missing figure would leave a gap between the dashes.
  const { bowlerMaidens = 0, bowlerRuns = 0, bowlerWickets = 0, bowlerBalls = 0 } = over
  // With 18 balls, no maidens, 20 runs and 2 wickets the line reads "3.0 - 0 - 20 - 2", or "18 - 0
  // - 20 - 2" in "100b".
  const overs = isHundred ? bowlerBalls : calculateOverNumber(bowlerBalls)
  return (
    <Box mx={13} my={8} style={styles.card}>
      <HStack style={styles.line}>
        <Box style={styles.number}>
          <Text variant="mediumText10DotColor">{t(isHundred ? 'BALLS' : 'OVER')}</Text>
          <Text variant="semiBoldText13Black">{isHundred ? ballRange(over) : (over.overNum ?? 0) + 1}</Text>
        </Box>
        <Box style={{ flex: 1, gap: 4 }}>
          <Text variant="mediumTextBlack">
            {(over.balls ?? [])
              .filter(hasMark)
              .map(({ runsDisplay }) => showRuns(runsDisplay))
              .reverse()
              .join('  ')}
          </Text>
          <Text variant="mediumText11DotColor">
            {over.runs ?? 0} {t('RUNS1')}
          </Text>
        </Box>
        <Box style={styles.score}>
          <HStack style={{ maxWidth: '100%', gap: 4 }}>
            <HtmlEntitiesText text={teamName} variant="semiBoldText12Black" isTruncated style={{ flexShrink: 1 }} />
            <Text variant="semiBoldText12Black">{over.rcb}</Text>
          </HStack>
          <Text variant="mediumText11DotColor">RR : {over.runRate}</Text>
        </Box>
      </HStack>
      <Divider />
      <HStack style={styles.line}>
        <Box style={{ flex: 1, gap: 4 }}>
          <Batter name={over.batsmanName} runs={over.batsmanRuns} balls={over.batsmanBalls} />
          <Batter name={over.runnerName} runs={over.runnerRuns} balls={over.runnerBalls} />
        </Box>
        <Box style={styles.bowler}>
          <HtmlEntitiesText text={over.bowlerName} variant="mediumText11" isTruncated />
          <Text variant="semiBoldText11Black">{[overs, bowlerMaidens, bowlerRuns, bowlerWickets].join(' - ')}</Text>
        </Box>
      </HStack>
    </Box>
  )
}

/**
 * The name is made a boolean first, because React Native doesn't accept a bare empty string
 * outside a text element. A batter without a name takes no line.
 */
const Batter = ({ name, runs = 0, balls = 0 }: { name?: string; runs?: number; balls?: number }) =>
  !!name && (
    <HStack style={{ gap: 6 }}>
      <HtmlEntitiesText text={name} variant="mediumText11" isTruncated style={{ flexShrink: 1 }} />
      <Text variant="semiBoldText11Black">
        {runs} ({balls})
      </Text>
    </HStack>
  )

/**
 * The chip's radius is half its height, so a short mark sits in a circle and a longer one
 * stretches it to a pill. The width limits on the score and the bowler keep long names from
 * pushing out the column beside them.
 */
const styles = StyleSheet.create({
  ball: { gap: 10, paddingVertical: 10 },
  chip: {
    minWidth: 26,
    height: 26,
    paddingHorizontal: 3,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card: { ...frame, padding: 12, gap: 10 },
  line: { alignItems: 'center', gap: 10 },
  number: {
    minWidth: 44,
    alignItems: 'center',
    gap: 2,
    padding: 6,
    borderRadius: 8,
    backgroundColor: newDesignColors.backgroundColor,
  },
  score: { alignItems: 'flex-end', gap: 4, maxWidth: '45%' },
  bowler: { alignItems: 'flex-end', gap: 4, maxWidth: '50%' },
})
