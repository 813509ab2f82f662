/*
 * Draws the batting and bowling tables of a scorecard from rows whose figures are already worked
 * out. The two exported components differ just in title, player type and column layout, and hand
 * the rest to one shared table. That table sets its header and its rows with the same function, so
 * figures line up under their titles by index alone. A tap on a player opens his profile, while
 * the chart button opens his performance in this match.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

import type { MatchInfo } from '#/api/matches'
import type { PlayerType } from '#/api/matchInsights'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { getTotalBalls } from '#/scoring/engine/arithmetic'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon, IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { PlayerMarks } from './PlayerMarks'
import type { StatsTableRow } from './rows'

/**
 * The ids of club and match aren't shown; they go along to the performance screen. Without info
 * the tables still draw, but no name is marked as captain or wicket keeper.
 */
interface TableProps {
  data: StatsTableRow[]
  clubId: number
  matchId: number
  info?: MatchInfo
  style?: StyleProp<ViewStyle>
}

/**
 * Titles, widths and the details of a row are matched by index, so a column added or moved here
 * needs the same change in the function that builds the rows.
 */
interface Columns {
  titles: string[]
  /** The share of each column in the room for the figures. */
  widths: number[]
  /** The one that counts most. */
  bold: number
  /** The room for the player's name, out of 1. */
  nameWidth: number
  /** Gives what stands in the columns, where that isn't the figures as they are. */
  write?: (details: StatsTableRow['details']) => StatsTableRow['details']
}

/**
 * The widths are weights and needn't add up to 1. They sum to 2.8 here, so "R" takes 0.5 / 2.8,
 * about 18%, of the 0.4 that the name leaves for the figures.
 */
const battingColumns: Columns = {
  titles: ['R', 'B', '4s', '6s', 'SR '],
  widths: [0.5, 0.5, 0.4, 0.4, 1],
  bold: 0,
  nameWidth: 0.6,
}
/**
 * The order follows the details of a bowling row: overs, maidens, runs, wickets, economy, wides,
 * no-balls. Index 3, the wickets, is the bold one.
 */
const bowlingColumns: Columns = {
  titles: ['O', 'M', 'R', 'W', 'ER', 'WD', 'NB'],
  widths: [0.7, 0.3, 0.5, 0.4, 0.7, 0.4, 0.4],
  bold: 3,
  nameWidth: 0.5,
}
/**
 * Only the first title changes; widths and the bold column are shared, so this must keep the same
 * number of columns in the same order.
 */
const bowlingColumnsInBalls: Columns = {
  ...bowlingColumns,
  titles: ['B', ...bowlingColumns.titles.slice(1)],
  // Turns the first figure into balls for display alone. The row itself keeps its overs, and it's
  // that unchanged row which the performance screen receives.
  write: ([overs, ...others]) => [getTotalBalls(overs, '100b'), ...others],
}

export function ScoreCardBattingStats(props: TableProps) {
  const { t } = useTranslation()
  return <StatsTable {...props} title={t('BATTING')} playerType="batter" columns={battingColumns} />
}

/** In "100b" the bowlers' overs are counted in balls. */
export function ScoreCardBowlingStats({ seriesType, ...props }: TableProps & { seriesType?: string }) {
  const { t } = useTranslation()
  // Any other series type, or none, gives the table in overs. The type is taken out of the props
  // above, so it isn't passed on to the table.
  const columns = seriesType === '100b' ? bowlingColumnsInBalls : bowlingColumns
  return <StatsTable {...props} title={t('BOWLING')} playerType="bowler" columns={columns} />
}

interface StatsTableProps extends TableProps {
  title: string
  playerType: PlayerType
  columns: Columns
}

function StatsTable({ data, title, playerType, columns, clubId, matchId, info, style }: StatsTableProps) {
  // Without a "write" of its own, a layout shows the details as they are.
  const { titles, widths, bold, nameWidth, write = (details) => details } = columns
  // Serves header and rows alike, which keeps the columns aligned. The keys are the column
  // indexes, because two figures of a row can be equal.
  const figures = (values: StatsTableRow['details'], isHeader = false) => (
    <HStack style={{ flex: 1 - nameWidth }}>
      {values.map((value, column) => (
        <Text
          key={column}
          variant={isHeader || column === bold ? 'semiBoldMediumText10Black' : 'regularText10Black'}
          numberOfLines={1}
          style={[styles.figure, isHeader && styles.title, { flex: widths[column] }]}
        >
          {value}
        </Text>
      ))}
    </HStack>
  )
  // The empty box at the end of the header is as wide as the chart icon of a row, 10, so that
  // titles and figures share the same room. Row keys add the index to the player's id, so a player
  // who is listed twice still gets two distinct keys.
  return (
    <Box bg={newDesignColors.white} style={style}>
      <HStack style={[styles.row, styles.header]}>
        <Text variant="semiBoldText12Black" style={{ flex: nameWidth }}>
          {title}
        </Text>
        {figures(titles, true)}
        <Box w={10} />
      </HStack>
      {data.map((row, index) => (
        <HStack key={`${row.playerId} ${index}`} style={styles.row}>
          <Player row={row} info={info} width={nameWidth} />
          {figures(write(row.details))}
          <IconButton
            name="chart"
            label={`Statistics of ${row.name}`}
            size={10}
            onPress={() =>
              openScreen('Player Performance Screen', { clubId, matchId, selectedPlayerData: row, playerType })
            }
          />
        </HStack>
      ))}
    </Box>
  )
}

/**
 * The marks sit inside the same text as the name, so they wrap with it instead of standing apart.
 * The two impact icons are tested separately, and the line on how a batter is out is left away
 * when it's empty, as for bowlers.
 */
function Player({ row, info, width }: { row: StatsTableRow; info?: MatchInfo; width: number }) {
  const { playerId, name, logo, outDetails, impactPlayerIn, impactPlayerOut } = row
  return (
    <Pressable onPress={() => openScreen('UserProfileTabs', { playerId })} style={[styles.player, { flex: width }]}>
      <Avatar size={26} title={name} logoFilePath={logo} />
      <Box style={{ flex: 1 }}>
        <HStack style={styles.name}>
          <Text variant="mediumTextBlack" style={{ flexShrink: 1 }}>
            <HtmlEntitiesText text={name} variant="mediumTextBlack" />
            <PlayerMarks playerId={playerId} info={info} />
          </Text>
          {impactPlayerOut && <Icon name="forward" size={12} color={newDesignColors.red} />}
          {impactPlayerIn && <Icon name="back" size={12} color={newDesignColors.liveGreen} />}
        </HStack>
        {!!outDetails && <HtmlEntitiesText text={outDetails} variant="regularText10DotColor" />}
      </Box>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 4, minHeight: 40, paddingHorizontal: 10, paddingVertical: 5 },
  header: { minHeight: 30, backgroundColor: newDesignColors.selectedPollColor },
  figure: { textAlign: 'center' },
  // "WD" has 16 points on a small phone.
  title: { fontSize: 9 },
  player: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { alignItems: 'center', flexWrap: 'wrap', gap: 4 },
})
