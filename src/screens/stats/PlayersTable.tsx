/*
 * Draws ranked players as a scrolling table whose figure columns are supplied by the caller.
 * `PlayersTable` measures the columns once for the whole list and hands the same widths to the
 * heading and to each `PlayerLine`, which keeps the figures aligned. The options of `Look` pass
 * through it to the lines, and `withPlaces` changes the heading too. Ads are part of a player's
 * line, not entries of the list, so they don't disturb the numbering.
 */
import type { ReactElement } from 'react'
import { FlatList, StyleSheet } from 'react-native'

import type { RankedPlayer } from '#/api/statistics'
import { fullName } from '#/core/format'
import { playerStatsAdUnitIds } from '#/core/settings'
import { openScreen } from '#/navigation/navigate'
import { AdBanner } from '#/ui/ads/ads'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Steady } from '#/ui/kit/Steady'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

export interface Column<Row> {
  /**
   * Also the React key of the column, so no two columns of a table may share a title. It can wrap
   * at its spaces.
   */
  title: string
  /**
   * Used for measuring as well as for drawing, so it should be cheap and give the same result for
   * the same row.
   */
  text(row: Row): string | number
  isBold?: boolean
}

export const openProfile = ({ playerID }: RankedPlayer) => openScreen('UserProfileTabs', { playerId: playerID })

interface Look {
  /** Numbers the players and names their teams; otherwise their pictures stand there. */
  withPlaces?: boolean
  /**
   * Keeps a press on a player from opening the profile.
   */
  hasPlainNames?: boolean
  /** Puts an ad behind every tenth player. */
  hasAds?: boolean
}

interface PlayersTableProps<Row> extends Look {
  /**
   * Already in the order to show: a place is the position in this list plus one, so players with
   * equal figures still get different numbers.
   */
  data: Row[]
  columns: Column<Row>[]
  /** Scrolls away above the table. */
  header?: ReactElement
}

interface SizedColumn<Row> extends Column<Row> {
  width: number
}

/** As wide as their longest word or number, so that the names have the rest. */
function sized<Row>(columns: Column<Row>[], data: Row[]): SizedColumn<Row>[] {
  // The columns share about 200 points, and none gets more than 50: up to four may take 50 each,
  // five get at most 40, eight at most 25.
  const most = Math.min(50, 200 / columns.length)
  return columns.map((column) => {
    // A title counts by its longest word because it can wrap between words, while a figure counts
    // as a whole. The titles also keep the maximum defined when there are no rows.
    const words = [...column.title.split(' '), ...data.map((row) => String(column.text(row)))]
    // Estimates 7 points for a character and 10 for the space around: "Bat" above figures of up to
    // three digits gives 10 + 7 × 3 = 31.
    return { ...column, width: Math.min(most, 10 + 7 * Math.max(...words.map(({ length }) => length))) }
  })
}

/** The players of a series with their figures, however many there are. */
export function PlayersTable<Row extends RankedPlayer>({ data, columns, header, ...look }: PlayersTableProps<Row>) {
  const { withPlaces } = look
  // Measured over all rows, not just those on screen, so the widths don't jump while scrolling.
  const sizedColumns = sized(columns, data)
  return (
    <FlatList
      data={data}
      renderItem={({ item, index }) => (
        <Steady>
          <PlayerLine {...look} columns={sizedColumns} row={item} place={index + 1} />
        </Steady>
      )}
      keyExtractor={({ playerID }, index) => `${index} ${playerID}`}
      initialNumToRender={20}
      maxToRenderPerBatch={20}
      contentContainerStyle={styles.page}
      ListHeaderComponent={
        <>
          {header}
          <HStack style={[styles.line, styles.row, styles.top]}>
            {withPlaces && (
              <Text variant="semiBoldText11Black" style={styles.place}>
                Pos
              </Text>
            )}
            <Text variant="semiBoldText11Black" style={styles.names}>
              Name
            </Text>
            {sizedColumns.map(({ title, width }) => (
              <Text key={title} variant="semiBoldText11Black" style={[styles.figure, { width }]}>
                {title}
              </Text>
            ))}
          </HStack>
        </>
      }
      ListFooterComponent={<Box style={[styles.line, styles.end]} />}
    />
  )
}

interface PlayerLineProps<Row> extends Look {
  columns: SizedColumn<Row>[]
  row: Row
  place: number
}

const adEvery = 10
/**
 * Takes the ad units in turn and starts over after the last: place 10 gives index 0, place 20
 * index 1, and with three units place 40 gives 3 % 3 = 0. It holds only for multiples of
 * `adEvery`, as other places give a fractional index, and the list of units must not be empty.
 */
const adBehind = (place: number) => playerStatsAdUnitIds[(place / adEvery - 1) % playerStatsAdUnitIds.length]!.id

/**
 * One player's line, followed by an ad when the place is a multiple of ten. A figure that is null
 * or undefined shows as 0.
 */
function PlayerLine<Row extends RankedPlayer>({
  row,
  place,
  columns,
  withPlaces,
  hasPlainNames,
  hasAds,
}: PlayerLineProps<Row>) {
  const name = fullName(row)
  return (
    <>
      <HStack style={[styles.line, styles.row]}>
        {withPlaces && (
          <Text variant="regularText11Black" style={styles.place}>
            {place}
          </Text>
        )}
        <Pressable disabled={hasPlainNames} onPress={() => openProfile(row)} style={styles.player}>
          {!withPlaces && <Avatar size={24} logoFilePath={row.profilepic_file_path} title={name} fontSize={10} />}
          <Box style={styles.names}>
            <HtmlEntitiesText text={name} variant="mediumTextBlack" numberOfLines={2} />
            {withPlaces && <HtmlEntitiesText text={row.teamName} variant="regularText10DotColor" numberOfLines={2} />}
          </Box>
        </Pressable>
        {columns.map(({ title, text, isBold, width }) => (
          <Text
            key={title}
            variant={isBold ? 'semiBoldText11Black' : 'regularText11Black'}
            style={[styles.figure, { width }]}
          >
            {text(row) ?? 0}
          </Text>
        ))}
      </HStack>
      {hasAds && place % adEvery === 0 && <AdBanner adUnitId={adBehind(place)} style={styles.line} />}
    </>
  )
}

const { borderRadius } = frame
/**
 * The lines have no bottom border. The footer closes the frame instead, so `end` turns the top
 * border off and the bottom one on.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 13, paddingBottom: 15 },
  /** Each line brings the divider above it, so that an ad that doesn't show leaves none behind. */
  line: {
    borderColor: newDesignColors.borderColor,
    backgroundColor: newDesignColors.white,
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderRightWidth: 1,
  },
  row: { alignItems: 'center', minHeight: 42, paddingHorizontal: 6, paddingVertical: 6 },
  top: { borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius },
  end: {
    height: 14,
    borderTopWidth: 0,
    borderBottomWidth: 1,
    borderBottomLeftRadius: borderRadius,
    borderBottomRightRadius: borderRadius,
  },
  place: { width: 28, marginRight: 6, textAlign: 'center' },
  player: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  names: { flex: 1, gap: 2, paddingRight: 4 },
  figure: { textAlign: 'center' },
})
