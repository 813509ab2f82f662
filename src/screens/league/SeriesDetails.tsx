/*
 * Lays out the totals of a series as a bordered grid under a header that can lead to the series
 * page. The numbers are asked for by club and series, and the list of totals then sets both the
 * order of the cells and the key that each one reads from the answer. Borders are worked out from
 * a cell's index, so entries can be added to or removed from the list without touching the styles.
 */
import { StyleSheet } from 'react-native'

import type { Id } from '#/api/ids'
import { getNumbersThunk } from '#/api/series'
import { useAnswer } from '#/core/answers/useAnswer'
import { openScreen } from '#/navigation/navigate'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

/** Totals by their names in the answer, with their captions, which are the same in all languages. */
const totals = [
  ['matches', 'Matches'],
  ['players', 'Players'],
  ['runs', 'Runs'],
  ['wickets', 'Wickets'],
  ['balls', 'Balls'],
  ['fours', 'Fours'],
  ['sixers', 'Sixes'],
  ['twentyFives', '25s'],
  ['halfCenturies', '50s'],
  ['centuries', '100s'],
  ['ducks', 'Ducks'],
  ['maidens', 'Maidens'],
  ['fourWickets', '4Ws Haul'],
  ['fiveWickets', '5Ws Haul'],
  ['hattrick', 'Hattricks'],
  ['wides', 'Wides'],
  ['catches', 'Catches'],
  ['runOuts', 'Runouts'],
  ['noBalls', 'No Balls'],
  ['highestRunsScoredPlayerRuns', 'Highest Score'],
  ['bestBowlingFigure', 'Best Bowling Figures'],
  ['lowestTotal', 'Lowest Team Score'],
  ['highestTotal', 'Highest Team Score'],
] as const

/**
 * Cell width and border rules both derive from this, so the grid changes as a whole with it.
 */
const columns = 4
/**
 * Index of the last row, counted from 0. The 23 totals give floor(22 / 4) = 5, so indexes 0 to 19
 * get a line below and 20 to 22 don't. Without the minus one, a full last row of 24 totals would
 * count as row 6 and get a line below it.
 */
const lastRow = Math.floor((totals.length - 1) / columns)

interface SeriesDetailsProps {
  title: string
  clubId: Id
  /** Without one there is nothing to count. */
  seriesId?: Id
  /** Leads to the page of the series. */
  showViewMore?: boolean
}

/** A series in numbers. */
export function SeriesDetails({ title, clubId, seriesId, showViewMore = false }: SeriesDetailsProps) {
  const answer = useAnswer(getNumbersThunk, seriesId ? { clubId, seriesId } : undefined, { onFocus: true })
  // Tells "not known yet" from "none". Before an answer every cell shows a dash; afterwards a
  // total that is absent, empty or zero shows 0.
  const missing = answer.data ? 0 : '-'
  // The non-null assertion on seriesId goes with hideViewMore, which is set whenever the id is
  // missing. A cell gets a line on its right unless it ends its row, as index 3 does because (3 +
  // 1) % 4 is 0, or is the very last one.
  return (
    <Box>
      <LiveScoringSectionHeaderComponent
        title={title}
        showrightArrow
        hideViewMore={!showViewMore || !seriesId}
        onPress={() => openScreen('LeagueSeriesTabs', { clubId, seriesId: seriesId! })}
      />
      <HStack style={styles.grid}>
        {totals.map(([name, caption], index) => (
          <Box
            key={name}
            style={[
              styles.cell,
              (index + 1) % columns !== 0 && index < totals.length - 1 && styles.before,
              index < lastRow * columns && styles.above,
            ]}
          >
            <Text variant="semiBoldText15Black">{answer.data?.[name] || missing}</Text>
            <Text variant="mediumText10DotColor" style={{ textAlign: 'center' }}>
              {caption}
            </Text>
          </Box>
        ))}
      </HStack>
    </Box>
  )
}

const line = { borderColor: newDesignColors.borderColor }
/**
 * Four columns make each cell 25% wide. React Native counts borders and padding inside the width,
 * so the lines don't push the fourth cell into the next row.
 */
const styles = StyleSheet.create({
  grid: { flexWrap: 'wrap', marginHorizontal: 13, ...frame },
  cell: { width: `${100 / columns}%`, alignItems: 'center', gap: 4, paddingHorizontal: 4, paddingVertical: 12 },
  before: { borderRightWidth: 1, ...line },
  above: { borderBottomWidth: 1, ...line },
})
