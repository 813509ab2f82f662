/*
 * Asks for the par scores of a match each time the screen gets focus and draws what the store then
 * holds as a table. Data doesn't come back from the dispatch: the thunk's result is read through
 * the selector, with its loading flag deciding between loader and table. Each entry of `balls`
 * becomes one row, and the header stands above them as part of the list, so it scrolls away with
 * them.
 */
import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { getParScoreData } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import type { RootRoutes } from '#/navigation/routes'
import { parScoreThunk, type ParScoreTable } from '#/scoring/engine/parScoreSlice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { colors, newDesignColors } from '#/ui/theme/palettes'

/**
 * One row: the overs bowled and left, and a score for each number of lost wickets.
 */
type ParScores = ParScoreTable['balls'][number]

/** What the side batting second should have by now to be level, for each number of wickets that it has lost. */
export default function ParScoreChartScreen() {
  const { clubId, matchId } = useRoute<RouteProp<RootRoutes, 'PARSCORE CHART'>>().params
  const { meta, data } = useSelector(getParScoreData)
  const isFocused = useIsFocused()
  // Before the first picture, which would be of the match that was asked for last: maybe by a chart above this one.
  useLayoutEffect(() => {
    // Focus is among the dependencies, so coming back from a screen above asks again; losing it
    // runs the effect too, but sends nothing. The promise is dropped because the outcome is read
    // from the store.
    if (isFocused) void dispatch(parScoreThunk({ clubId, matchId }))
  }, [isFocused, clubId, matchId])

  // Stands after all hooks, since React needs the same hooks in the same order on every render.
  // Without data the table still shows, with its header alone.
  if (meta.isLoading) return <LoaderComponent />
  return (
    <FlatList
      data={data?.balls ?? []}
      keyExtractor={(_, index) => String(index)}
      ListHeaderComponent={Header}
      renderItem={({ item }) => <Row {...item} />}
      style={{ backgroundColor: newDesignColors.white }}
      contentContainerStyle={styles.table}
    />
  )
}

/**
 * The ten columns are for 0 to 9 lost wickets; with the tenth the innings is over. Their number is
 * fixed here, while a row draws as many cells as it has scores.
 */
const Header = () => (
  <HStack style={[styles.row, { height: 50 }]}>
    {['Overs Bowled', 'Overs Left'].map((title) => (
      <Box key={title} style={styles.overs}>
        <Text variant="semiBoldMediumText10Black" style={{ textAlign: 'center' }}>
          {title}
        </Text>
      </Box>
    ))}
    <Box style={styles.wickets}>
      <Text variant="semiBoldMediumText10Black" style={styles.wicketsTitle}>
        Wickets
      </Text>
      <HStack style={styles.lostWickets}>
        {Array.from({ length: 10 }, (_, lost) => (
          <Cell key={lost} text={lost} isTitle />
        ))}
      </HStack>
    </Box>
  </HStack>
)

/**
 * A score's place in `data` is the number of wickets lost: `data[3]` stands under the 3. Cells
 * share the width evenly, so a row needs ten scores to line up with the header. A row without
 * `data` shows just its overs.
 */
const Row = ({ oversBowled, oversRemaining, data = [] }: ParScores) => (
  <HStack style={[styles.row, { height: 30 }]}>
    {[oversBowled, oversRemaining].map((overs, index) => (
      <Box key={index} style={styles.overs}>
        <Text variant="regularText10Black">{overs}</Text>
      </Box>
    ))}
    <HStack style={styles.wickets}>
      {data.map((score, lost) => (
        <Cell key={lost} text={score} />
      ))}
    </HStack>
  </HStack>
)

const Cell = ({ text, isTitle = false }: { text: number; isTitle?: boolean }) => (
  <Box style={styles.cell}>
    <Text variant={isTitle ? 'semiBoldMediumText10Black' : 'regularText10Black'}>{text}</Text>
  </Box>
)

const line = colors.borderColor3
/**
 * The table draws the top and left edges, rows the bottom ones and cells the right ones, so no
 * line is drawn twice. The widths add up to 1 (0.15 + 0.15 + 0.7) and are shared by header and
 * rows, which keeps the columns aligned.
 */
const styles = StyleSheet.create({
  table: { margin: 8, borderTopWidth: 1, borderLeftWidth: 1, borderColor: line },
  row: { borderBottomWidth: 1, borderColor: line },
  overs: {
    flex: 0.15,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRightWidth: 1,
    borderColor: line,
  },
  wickets: { flex: 0.7 },
  wicketsTitle: { textAlign: 'center', lineHeight: 24, borderRightWidth: 1, borderColor: line },
  lostWickets: { flex: 1, borderTopWidth: 1, borderColor: line },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRightWidth: 1, borderColor: line },
})
