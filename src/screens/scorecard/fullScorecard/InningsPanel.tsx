/*
 * Shows one innings as a panel that folds: its total in the header, then batting, extras, total,
 * who is yet to bat, bowling and the fall of wickets. The helpers of innings.ts and the row
 * builders turn the raw innings into texts and rows, and the parts here only lay them out.
 * Sections without data are left out, except for the two tables and the sums, which are there for
 * any innings.
 */
import { Fragment } from 'react'
import { StyleSheet } from 'react-native'

import type { MatchInfo } from '#/api/matches'
import type { ScorecardInnings } from '#/api/scorecards'
import { scorecardAdUnitIds } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { getTotalBalls } from '#/scoring/engine/arithmetic'
import { InlineAdBanner } from '#/ui/ads/ads'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Accordion } from '#/ui/kit/Accordion'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { MatchTabProps } from '../matchTabs'
import { PlayerMarks } from '../tables/PlayerMarks'
import { battingRow, bowlingRow } from '../tables/rows'
import { ScoreCardBattingStats, ScoreCardBowlingStats } from '../tables/StatsTables'
import { formatExtrasData, formatScoreData, getYetToBatPlayers, hasBatted } from './innings'

interface InningsPanelProps extends MatchTabProps {
  innings: ScorecardInnings
  /**
   * Only the state to begin with: it is handed to the accordion as its default.
   */
  isOpenAtFirst: boolean
  hasAd: boolean
}

/** An innings of the scorecard under its total. */
export function InningsPanel({ innings, isOpenAtFirst, hasAd, clubId, matchId, info }: InningsPanelProps) {
  const { t } = useTranslation()
  const { teamName, total = 0, wickets = 0, runRate = '' } = innings
  // What both tables need to know of the match, spread into each of them.
  const table = { clubId, matchId, info }
  const batting = innings.batting ?? []
  // These are exactly the rows that hasBatted turns down, so each batter is either in the table or
  // in this list, never in both. A row without any text on how the batter got out counts as having
  // batted.
  const waiting = getYetToBatPlayers(batting)
  // Two wides and five no-balls, for instance, give the total 7 and the text "w (2) nb (5)".
  // Innings without extras give 0 and an empty text, which SumRow then leaves out.
  const extras = formatExtrasData(innings.extras)
  const isInBalls = info?.seriesType === '100b'
  // A series of type "100b" tells its length in balls, any other in overs: "18.4" becomes "(18.4
  // OV)", and missing overs become "(0.0 OV)". The header and the row of the total share this
  // text, so they can't differ.
  const overs = isInBalls ? `(${getTotalBalls(innings.overs, '100b')}b)` : `(${innings.overs ?? '0.0'} OV)`
  // The conditions are real booleans, by a comparison or by "!!", because React Native can't
  // render a bare 0 or text outside of a Text. The advertisement takes the third unit of the
  // settings, which therefore has to exist wherever hasAd is set.
  return (
    <Accordion
      defaultOpen={isOpenAtFirst}
      style={styles.panel}
      headerStyle={styles.header}
      header={
        <HStack style={styles.title}>
          <HtmlEntitiesText text={teamName} variant="semiBoldText13Black" isTruncated style={{ flex: 1 }} />
          <Text variant="semiBoldText13Black">{`${total}/${wickets} ${overs}`}</Text>
        </HStack>
      }
    >
      <ScoreCardBattingStats {...table} data={batting.filter(hasBatted).map((row) => battingRow(row, info))} />
      <SumRow title={t('EXTRAS')} value={`${t('TOTAL')} : ${extras.total}`} detail={extras.extras} />
      <SumRow title={t('TOTAL_RUNS')} value={`${total}/${wickets} ${overs}`} detail={`${t('RR')}:${runRate}`} />
      {waiting.length > 0 && <YetToBat players={waiting} info={info} />}
      {hasAd && <InlineAdBanner adUnitId={scorecardAdUnitIds[2]!.id} height={300} />}
      <ScoreCardBowlingStats
        {...table}
        seriesType={info?.seriesType}
        data={(innings.bowling ?? []).map((row) => bowlingRow(row, info))}
      />
      {!!innings.fallOfWickets?.length && <FallOfWickets data={innings.fallOfWickets} />}
    </Accordion>
  )
}

/**
 * The detail is optional in effect: an empty one takes up no room, and "!!" keeps the empty text
 * itself from being rendered.
 */
const SumRow = ({ title, value, detail }: { title: string; value: string; detail: string }) => (
  <HStack style={styles.sum}>
    <Text variant="semiBoldText12Black" style={{ flex: 1 }}>
      {title}
    </Text>
    <Text variant="semiBoldText12Black">{value}</Text>
    {!!detail && <Text variant="mediumText11DotColor">{detail}</Text>}
  </HStack>
)

interface YetToBatProps {
  /**
   * Taken from the helper's result, so that a change there is checked here by the compiler.
   */
  players: ReturnType<typeof getYetToBatPlayers>
  info?: MatchInfo
}

/**
 * The thin line is drawn before each name but the first, so none is left over at the end. The
 * marks stand inside the Text of the name and flow with it. A player's id is the key and also what
 * opens the profile, so it must be unique in the list.
 */
function YetToBat({ players, info }: YetToBatProps) {
  const { t } = useTranslation()
  return (
    <Box px={10} py={10} style={{ gap: 6 }}>
      <Text variant="semiBoldText12Black">{t('YET_TO_BAT')}</Text>
      <HStack style={styles.names}>
        {players.map(({ name, playerId }, index) => (
          <Fragment key={playerId}>
            {index > 0 && <Box w={1} h={12} bg={newDesignColors.dotColor} />}
            <Pressable hitSlop={6} onPress={() => openScreen('UserProfileTabs', { playerId })}>
              <Text variant="regularText12Black">
                <HtmlEntitiesText text={name} variant="regularText12Black" />
                <PlayerMarks playerId={playerId} info={info} size={10} />
              </Text>
            </Pressable>
          </Fragment>
        ))}
      </HStack>
    </Box>
  )
}

function FallOfWickets({ data }: { data: NonNullable<ScorecardInnings['fallOfWickets']> }) {
  const { t } = useTranslation()
  // A plain function rather than a component, which is why it sets the key itself. The header and
  // the wickets share it, so that their columns have the same layout.
  const row = (key: string | number, name: string, score: string, over: string, isHeader = false) => (
    <HStack key={key} style={[styles.wicket, isHeader && styles.wicketsHeader]}>
      <HtmlEntitiesText
        text={name}
        variant={isHeader ? 'semiBoldText12Black' : 'mediumTextBlack'}
        style={{ flex: 1 }}
      />
      {[score, over].map((value, column) => (
        <Text
          key={column}
          variant={isHeader ? 'semiBoldMediumText10Black' : 'regularText10Black'}
          style={styles.wicketFigure}
        >
          {value}
        </Text>
      ))}
    </HStack>
  )
  return (
    <Box>
      {row('header', t('FALL_OF_WICKETS'), t('SCORE'), t('OVER'), true)}
      {data.map(({ playerName, total }, index) => {
        // "120/5 (18.4)" is split into "120/5" and "18.4". A total of another form, such as
        // "120/5" alone, gives undefined, and the wicket gets no row instead of one with blanks.
        const [score, over] = formatScoreData(total) ?? []
        return score && over && row(index, playerName || 'N/A', score, over)
      })}
    </Box>
  )
}

/**
 * Every line of the wickets is a stack of its own, so the fixed width of the figures is what keeps
 * score and over in line below their headings.
 */
const styles = StyleSheet.create({
  panel: { backgroundColor: newDesignColors.white },
  header: { paddingHorizontal: 13, paddingVertical: 12, backgroundColor: newDesignColors.paleGreen },
  title: { flex: 1, alignItems: 'center', gap: 8 },
  sum: {
    alignItems: 'center',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: newDesignColors.borderColor,
  },
  names: { flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 6 },
  wicket: { alignItems: 'center', paddingHorizontal: 10, paddingVertical: 8 },
  wicketsHeader: { backgroundColor: newDesignColors.selectedPollColor },
  wicketFigure: { width: 70, textAlign: 'center' },
})
