import { createContext, useContext, useLayoutEffect, useRef, useState, type ReactElement } from 'react'
import { FlatList, InteractionManager, Platform, RefreshControl } from 'react-native'

import type { Reply } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'

import { Steady } from '../../kit/Steady'
import { newDesignColors } from '../../theme/palettes'
import { PrimaryButton } from '../buttons/PrimaryButton'
import { refresh } from '../dialogs/told'
import { LoaderComponent } from '../placeholders/LoaderComponent'
import { useSteadyRows } from './useSteadyRows'

/** Its members are methods, so that lists of different rows fit beside each other. */
export interface TabListProps<Row> {
  data?: readonly Row[]
  renderRow(row: Row, index: number): ReactElement | null
  keyOf(row: Row, index: number): string | number
  /** New rows come in at the beginning, also while somebody reads further down. They wait until he is back there. */
  isFeed?: boolean
  /** Stands above the rows and scrolls with them. */
  header?: ReactElement | null
  /** Stands in the place of the rows while there are none. */
  empty?: ReactElement | null
  /** Stands below the rows. */
  footer?: ReactElement | null
  /** Loads more rows. Not called again before the promise that it returns has settled; without one there are no more. */
  onEndReached?(): unknown
  /** Stands beside the loader meanwhile, in place of its own text. */
  loadingText?: string
  /** What a pull loads anew. */
  onRefresh?(): unknown
}

/** Shows a page's rows in the list that scrolls the whole screen. Without one, the page has to scroll by itself. */
export type ShowRows = (rows?: TabListProps<unknown>) => void
export const ScrollerContext = createContext<ShowRows | undefined>(undefined)

/**
 * The rows of a page of `SwiperTabs`, however many. Under a header they join the list of the whole screen, below
 * everything else of the page: a list within a list draws the wrong rows.
 */
export function TabList<Row>(props: TabListProps<Row>) {
  const showRows = useContext(ScrollerContext)
  useLayoutEffect(() => showRows?.(props as TabListProps<unknown>))
  useLayoutEffect(() => () => showRows?.(), [showRows])
  return showRows ? props.header : <OwnList {...props} />
}

// A browser's lists would put off drawing more rows until it has nothing else to do, which a busy one never has.
if (Platform.OS === 'web') InteractionManager.setDeadline(16)

/** So little is drawn at a time that a cheap phone still follows the finger, and so much that it never sees a gap. */
export const longList = { initialNumToRender: 6, maxToRenderPerBatch: 5, windowSize: 7 }

function OwnList<Row>(list: TabListProps<Row>) {
  const { data, renderRow, keyOf, header, empty, footer, onEndReached, onRefresh } = list
  const { loadMore, loader } = useLoadMore(data, onEndReached, list.loadingText)
  const { steadyRows, follow } = useSteadyRows(list)
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      data={steadyRows}
      onScroll={list.isFeed ? ({ nativeEvent }) => follow(nativeEvent.contentOffset.y) : undefined}
      renderItem={({ item, index }) => <Steady>{renderRow(item, index)}</Steady>}
      keyExtractor={(row, index) => String(keyOf(row, index))}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={
        <>
          {loader}
          {footer}
        </>
      }
      onEndReached={loadMore}
      onEndReachedThreshold={0.7}
      refreshControl={usePull(onRefresh)}
      {...longList}
      contentContainerStyle={{ flexGrow: 1 }}
    />
  )
}

/**
 * A list reaches its end again and again while more is on its way, and an empty one has no more. Gives what to call
 * there, and what stands at the end of the rows: a loader, or a button where more couldn't be had.
 */
export function useLoadMore(data: readonly unknown[] = [], onEndReached?: () => unknown, loadingText?: string) {
  const isLoading = useRef(false)
  const [loader, setLoader] = useState<ReactElement>()
  async function loadMore() {
    if (isLoading.current || !data.length) return
    const more = onEndReached?.()
    if (!more) return
    isLoading.current = true
    setLoader(<LoaderComponent text={loadingText} />)
    let reply: unknown
    try {
      reply = await more
    } finally {
      isLoading.current = false
      const hasFailed = (reply as Reply | undefined)?.responseState === false
      setLoader(hasFailed ? <TryAgain onPress={() => void loadMore()} /> : undefined)
    }
  }
  return { loadMore, loader }
}

function TryAgain({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return <PrimaryButton title={t('TRY_AGAIN')} onPress={onPress} pressableStyle={{ margin: 13 }} />
}

/** Pull-to-refresh, whose indicator stays until everything is loaded. */
export function usePull(onRefresh?: () => unknown) {
  const [isRefreshing, setIsRefreshing] = useState(false)
  if (!onRefresh) return undefined
  const pull = async () => {
    setIsRefreshing(true)
    try {
      await refresh(onRefresh)
    } finally {
      setIsRefreshing(false)
    }
  }
  return (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={pull}
      colors={[newDesignColors.primaryColor]}
      tintColor={newDesignColors.primaryColor}
    />
  )
}
