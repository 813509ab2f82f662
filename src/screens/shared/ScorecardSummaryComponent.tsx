/*
 * Draws a coloured summary card of a match. The outer component draws the league and series and
 * then hands the whole summary to one of two bodies: a live one with toss, scores and the players
 * now in action, or a completed one with the best batters and bowlers of each innings. The helpers
 * from scoreCardSummary turn the flat summary into scores and innings, and the small components
 * here only lay those out. Texts that are absent leave no empty box behind.
 */
import { StyleSheet } from 'react-native'

import type { ScoreCardSummary, TopBatter, TopBowler } from '#/api/scorecards'
import { formatDate } from '#/core/dates'
import { useTranslation } from '#/i18n'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { Logo } from '#/ui/controls/cards/Logo'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { liveScores, playedInnings, scoreCardSummaryColors } from './scoreCardSummary'

interface ScorecardSummaryComponentProps {
  scoreCardSummary: ScoreCardSummary
  /**
   * Background of the card; the first colour of the shared list is used when the caller picks
   * none.
   */
  scoreCardSummaryColor?: string
}

/** A match in short: how it stands, or who did best in it. */
export function ScorecardSummaryComponent({
  scoreCardSummary: summary,
  scoreCardSummaryColor = scoreCardSummaryColors[0],
}: ScorecardSummaryComponentProps) {
  const { t } = useTranslation()
  const { matchDate, leagueName, leagueLogoPath, seriesName, isCompleted } = summary
  // The two tests on isCompleted are not opposites. 0 gives the date line with the live mark and
  // the live body, 1 gives the completed body, and a value that is neither, such as undefined,
  // gives the live body without the date line.
  return (
    <Box p={13} rounded={15} bg={scoreCardSummaryColor} style={{ gap: 12 }}>
      {isCompleted === 0 && (
        <HStack style={styles.ends}>
          <Text variant="mediumText11White">{matchDate && formatDate({ dateString: matchDate })}</Text>
          <HStack style={styles.middle}>
            <Box w={7} h={7} rounded={4} bg={newDesignColors.liveRed} />
            <Text variant="mediumText11" color={newDesignColors.liveRed}>
              {t('LIVE')}
            </Text>
          </HStack>
        </HStack>
      )}
      <HStack style={styles.middle}>
        <Avatar size={50} title={leagueName} logoFilePath={leagueLogoPath} />
        <Box style={{ flex: 1, gap: 2 }}>
          <HtmlEntitiesText text={leagueName} variant="semiBoldText12White" isTruncated />
          <HtmlEntitiesText text={seriesName} variant="mediumText11White" isTruncated />
        </Box>
      </HStack>
      {isCompleted === 1 ? <CompletedMatch summary={summary} /> : <LiveMatch summary={summary} />}
    </Box>
  )
}

/**
 * The double negation matters: an empty string would otherwise be returned as it is, and React
 * Native accepts strings only inside a Text. False renders nothing.
 */
const Sentence = ({ text }: { text?: string }) =>
  !!text && (
    <Box px={10} py={8} rounded={8} bg={newDesignColors.white}>
      <HtmlEntitiesText text={text} variant="boldText12Black" numberOfLines={2} style={{ textAlign: 'center' }} />
    </Box>
  )

interface MatchProps {
  summary: ScoreCardSummary
}

function LiveMatch({ summary }: MatchProps) {
  // Each of the three may be absent. The batting line appears if at least one batter is known, and
  // it still makes two halves, so a lone currentRunner stays on the right. Runs and balls that are
  // null or undefined count as 0, as in 0/0 for a batter who has just come in.
  const { currentBatsman, currentRunner, currentBowler } = summary
  return (
    <>
      <Sentence text={summary.tossResult} />
      <TeamScores summary={summary} team={1} />
      <TeamScores summary={summary} team={2} />
      {(currentBatsman || currentRunner) && (
        <HStack pt={10} style={[styles.ends, styles.rule]}>
          {[currentBatsman, currentRunner].map((batter, index) => (
            <HStack key={index} style={[styles.middle, { flex: 1 }, index > 0 && { justifyContent: 'flex-end' }]}>
              {batter && (
                <>
                  <HtmlEntitiesText
                    text={batter.batsmanName}
                    variant="mediumText11White"
                    isTruncated
                    style={styles.name}
                  />
                  <Text variant="semiBoldText11White">{`${batter.runsScored ?? 0}/${batter.ballsFaced ?? 0}`}</Text>
                </>
              )}
            </HStack>
          ))}
        </HStack>
      )}
      {currentBowler && (
        <HStack style={styles.middle}>
          <HtmlEntitiesText
            text={currentBowler.bowlerName}
            variant="mediumText11White"
            isTruncated
            style={styles.name}
          />
          <Text variant="semiBoldText11White">{figuresOf(currentBowler)}</Text>
        </HStack>
      )}
      <Sentence text={summary.matchStatus} />
    </>
  )
}

/**
 * Joins overs, maidens, runs and wickets in that order. With overs '4.0', runsGiven 23, wickets 2
 * and no maidens the result is '4.0-0-23-2'. The defaults replace undefined only, not null.
 */
const figuresOf = ({ overs = '0.0', maidens = 0, runsGiven = 0, wickets = 0 }: TopBowler) =>
  [overs, maidens, runsGiven, wickets].join('-')

interface TeamProps extends MatchProps {
  /**
   * Kept to the literals 1 and 2 because it is built into property names: team 2 reads team2Name
   * and team2LogoPath. A plain number would not type-check there.
   */
  team: 1 | 2
}

/**
 * The name takes the free width and is cut when too long, which leaves the scores whole at the
 * right edge. A team for which liveScores returns an empty list shows just its picture and name.
 */
const TeamScores = ({ summary, team }: TeamProps) => (
  <HStack style={styles.middle}>
    <Avatar size={30} title={summary[`team${team}Name`]} logoFilePath={summary[`team${team}LogoPath`]} />
    <HtmlEntitiesText text={summary[`team${team}Name`]} variant="semiBoldText12White" isTruncated style={{ flex: 1 }} />
    {liveScores(summary, team).map((score) => (
      <Text key={score} variant="semiBoldText12White">
        {score}
      </Text>
    ))}
  </HStack>
)

/**
 * Draws a block for each entry of playedInnings in the order given. The entry's team number
 * selects name and logo from the summary, so the innings needn't carry them. The result and the
 * app's logo follow once, after the last block.
 */
const CompletedMatch = ({ summary }: MatchProps) => (
  <>
    {playedInnings(summary).map(({ team, score, overs, batters, bowlers }, index) => (
      <Box key={index} style={{ gap: 8 }}>
        <HStack px={10} py={6} rounded={8} bg={newDesignColors.white} style={styles.middle}>
          <Avatar size={30} title={summary[`team${team}Name`]} logoFilePath={summary[`team${team}LogoPath`]} />
          <HtmlEntitiesText
            text={summary[`team${team}Name`]}
            variant="semiBoldText12Black"
            isTruncated
            style={{ flex: 1 }}
          />
          <Text variant="semiBoldText12Black">{score}</Text>
          <Text variant="mediumText10Black">{overs}</Text>
        </HStack>
        <HStack>
          <RenderBatters battersData={batters} />
          <RenderBowlers bowlersData={bowlers} />
        </HStack>
      </Box>
    ))}
    <Sentence text={summary.matchResult} />
    <Box style={{ alignItems: 'center' }}>
      <Logo size={50} />
    </Box>
  </>
)

/**
 * The star marks a batter who is not out. isOut is compared with the string '0', so a missing
 * value shows no star. The empty Box takes up the spare width, which keeps the star next to the
 * name and pushes runs and balls to the right.
 */
const RenderBatters = ({ battersData }: { battersData: TopBatter[] }) => (
  <Box pr={8} style={[styles.column, { borderRightWidth: 1 }]}>
    {battersData.map(({ batsmanName, isOut, runsScored = 0, ballsFaced = 0 }, index) => (
      <HStack key={index} style={styles.player}>
        <HtmlEntitiesText text={batsmanName} variant="mediumText11White" isTruncated style={styles.name} />
        {isOut === '0' && <Icon name="star" size={12} color={newDesignColors.brightGold} filled />}
        <Box style={{ flex: 1 }} />
        <Text variant="semiBoldText11White">{runsScored}</Text>
        <Text variant="regularText10White">{ballsFaced}</Text>
      </HStack>
    ))}
  </Box>
)

/**
 * Wickets come before runs here, so 3 wickets for 24 runs reads '3-24', and the overs follow in
 * smaller type. Missing wickets or runs count as 0, while missing overs leave their place blank.
 */
const RenderBowlers = ({ bowlersData }: { bowlersData: TopBowler[] }) => (
  <Box pl={8} style={styles.column}>
    {bowlersData.map(({ bowlerName, wickets = 0, runsGiven = 0, overs }, index) => (
      <HStack key={index} style={styles.player}>
        <HtmlEntitiesText text={bowlerName} variant="mediumText11White" isTruncated style={{ flex: 1 }} />
        <Text variant="semiBoldText11White">{`${wickets}-${runsGiven}`}</Text>
        <Text variant="regularText10White">{overs}</Text>
      </HStack>
    ))}
  </Box>
)

/**
 * The style called name lets a long name shrink so that the figures beside it keep their room.
 * Both columns share a white border colour, but only the batters' column sets a width, which makes
 * the single line between them.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 8 },
  ends: { justifyContent: 'space-between', gap: 12 },
  rule: { borderTopWidth: 1, borderColor: newDesignColors.white },
  column: { flex: 1, gap: 6, borderColor: newDesignColors.white },
  player: { alignItems: 'center', gap: 5 },
  name: { flexShrink: 1 },
})
