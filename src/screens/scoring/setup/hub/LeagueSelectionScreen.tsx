/*
 * Shows the user's leagues as square tiles in two columns and opens the live scoring screen for
 * the one pressed. Leagues are fetched when there is a connection and again on a pull, and are
 * kept in local state; the league of the last time is read separately to mark its tile. The
 * route's type is not used here but handed on, so that the next screen knows its mode.
 */
import { useFocusEffect, useRoute, type RouteProp } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { FlatList, RefreshControl, StyleSheet, useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'

import { getProfileImageUrl } from '#/core/format'
import { glDispatch } from '#/core/state/gl'
import { getIsConnected } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { fetchClubsListThunk } from '#/scoring/engine'
import { setSelectedLeague } from '#/screens/shared/leagueSlice'
import {
  chooseLeague,
  isSameLeague,
  lastLeague,
  playingLeagues,
  type ScoringLeague,
} from '#/screens/shared/scoringLeague'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

/**
 * The thunk's own result is not looked at. The list is read from playingLeagues after the wait,
 * because reading it earlier would miss what the fetch brings.
 */
async function loadLeagues() {
  await glDispatch(fetchClubsListThunk())
  return playingLeagues()
}

/** The leagues that the user plays in, to choose the one to score or stream for. */
export default function LeagueSelectionScreen() {
  // Three widths of 13 are taken off: the padding on both sides and the gap between the columns. A
  // window 390 wide gives (390 - 39) / 2 = 175.5 for a tile.
  const side = (useWindowDimensions().width - 39) / 2
  const { type } = useRoute<RouteProp<RootRoutes, 'leagueSelectionsScreen'>>().params
  const isConnected = useSelector(getIsConnected)
  // Undefined means not loaded yet and shows the loader; an empty array counts as loaded and draws
  // an empty list.
  const [leagues, setLeagues] = useState<ScoringLeague[]>()
  const [isRefreshing, setIsRefreshing] = useState(false)
  const [last, setLast] = useState(lastLeague)
  // Read again on every focus, since another league may have been chosen by the time the user
  // comes back. The useCallback keeps the function the same between renders; a new one would run
  // the effect again.
  useFocusEffect(useCallback(() => setLast(lastLeague()), []))

  const load = () => loadLeagues().then(setLeagues)
  useEffect(() => {
    if (isConnected) void load()
  }, [isConnected])

  // Stands below the hooks, which must run in the same order on every render. Losing the
  // connection also hides a list that was loaded before.
  if (!isConnected) return <FailureNotice onTryAgain={load} />
  if (!leagues) return <LoaderComponent />

  const open = (league: ScoringLeague) => {
    // The choice is recorded in both places before the screen opens, because the live scoring
    // screen reads the selected league while it renders.
    dispatch(setSelectedLeague(league))
    chooseLeague(league)
    openScreen('liveScoringScreen', { type })
  }
  const refresh = async () => {
    setIsRefreshing(true)
    await load()
    setIsRefreshing(false)
  }
  return (
    <FlatList
      data={leagues}
      numColumns={2}
      keyExtractor={({ clubId }) => String(clubId)}
      contentContainerStyle={{ gap: 13, padding: 13 }}
      columnWrapperStyle={{ gap: 13 }}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      renderItem={({ item }) => (
        <Pressable onPress={() => open(item)} style={[styles.tile, { width: side, height: side }]}>
          <Image source={getProfileImageUrl(item.logo_file_path)} style={{ width: 120, height: 120 }} />
          <HtmlEntitiesText text={item.clubName} isTruncated />
          {isSameLeague(item, last) && <LastScored />}
        </Pressable>
      )}
    />
  )
}

/**
 * Positioned absolutely in the tile's top left corner, so it takes no room from the centred logo
 * and name.
 */
function LastScored() {
  const { t } = useTranslation()
  return (
    <Box style={styles.ribbon}>
      <Text variant="semiBoldText10White">{t('LAST_SCORED')}</Text>
    </Box>
  )
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    overflow: 'hidden',
    ...frame,
  },
  ribbon: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderBottomRightRadius: 12,
    backgroundColor: newDesignColors.primaryColor,
  },
})
