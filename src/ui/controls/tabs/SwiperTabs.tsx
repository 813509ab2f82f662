import {
  useContext,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react'
import { Dimensions, FlatList, ScrollView, StyleSheet } from 'react-native'

import { Box, HStack, Pressable } from '../../kit/Box'
import { Steady } from '../../kit/Steady'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import { longList, ScrollerContext, TabList, useLoadMore, usePull, type ShowRows, type TabListProps } from './TabList'
import { underlined } from './Tabs'
import { useSteadyRows } from './useSteadyRows'
import { useTabStrip } from './useTabStrip'

/** A tab has a page, or is a long list: then it gives its rows. A page may also hold a `TabList`. */
export interface SwiperTab extends Partial<TabListProps<unknown>> {
  label: string
  component?: ReactNode
  /** The page's handle, when it has something to refresh. */
  ref?: RefObject<{ onRefresh?: () => Promise<unknown> } | null>
  /** Stands below everything else while the tab is chosen. */
  render?: ReactNode
}

export interface SwiperTabsHandle {
  changeActiveIndex: (index: number) => void
}

interface SwiperTabsProps {
  ref?: Ref<SwiperTabsHandle>
  tabs: SwiperTab[]
  /** The tab that is chosen at first; later the person or the handle chooses. */
  initialTab?: number
  type?: 'pill' | 'underlined'
  /** Scrolls away above the tabs, and brings pull-to-refresh. */
  Header?: ReactElement
  /** Stands at the end of the row of tabs. */
  renderInTabs?: ReactNode
  /** Told which tab is chosen, at first and with every press. */
  selectedTabIndex?: (index: number) => void
  /** Builds all pages at once and keeps what they hold while others are shown. */
  disableMountOnFocus?: boolean
  onRefreshCallback?: () => Promise<unknown>
}

const isList = (tab?: SwiperTab): tab is SwiperTab & TabListProps<unknown> => !!tab?.renderRow && !!tab.keyOf

/**
 * What stands before the rows in the list that scrolls the screen: the header, the tabs, and the chosen tab's page.
 * They are rows too: a browser's list with a header of its own draws all its rows when one comes in at the beginning.
 */
const cells: unknown[] = ['header', 'tabs', 'page']

const ignoreRows: ShowRows = () => {}

/** A row of tabs that scrolls sideways, over pages. A page may hold further tabs, without a header of their own. */
export function SwiperTabs({
  ref,
  tabs,
  initialTab = 0,
  type = 'pill',
  Header,
  renderInTabs,
  selectedTabIndex,
  disableMountOnFocus = false,
  onRefreshCallback,
}: SwiperTabsProps) {
  const [chosen, setChosen] = useState(initialTab)
  // A pressed tab is marked at once; its page takes longer to draw.
  const drawn = useDeferredValue(chosen)
  const isDrawing = drawn !== chosen
  const [rowsOfPage, setRowsOfPage] = useState<TabListProps<unknown>>()
  const { strip, bringIntoView, place } = useTabStrip()

  const report = useEffectEvent((index: number) => selectedTabIndex?.(index))
  useEffect(() => report(initialTab), [initialTab])

  const list = useRef<FlatList>(null)
  const headerHeight = useRef(0)
  const scrolled = useRef(0)
  /** The next page begins under the tabs, however far the last one was scrolled. */
  const showBeginning = () => {
    if (scrolled.current > headerHeight.current) {
      list.current?.scrollToOffset({ offset: headerHeight.current, animated: false })
    }
  }

  const chosenTab = isDrawing ? undefined : tabs[drawn]
  const rows = isList(chosenTab) ? chosenTab : isDrawing ? undefined : rowsOfPage
  const { steadyRows, follow, forget } = useSteadyRows(rows)

  const choose = (index: number) => {
    showBeginning()
    forget()
    selectedTabIndex?.(index)
    setChosen(index)
    bringIntoView(index)
  }
  useImperativeHandle(ref, () => ({ changeActiveIndex: choose }))

  const { loadMore, loader } = useLoadMore(rows?.data, rows?.onEndReached, rows?.loadingText)
  const pull = usePull(async () => {
    await onRefreshCallback?.()
    await chosenTab?.ref?.current?.onRefresh?.()
    await rows?.onRefresh?.()
  })

  const isPill = type === 'pill'
  const row = (
    <HStack style={[styles.row, isPill && styles.pillRow]}>
      <ScrollView
        {...strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        accessibilityRole="tablist"
        contentContainerStyle={styles.tabs}
      >
        {tabs.map(({ label }, index) => {
          const isChosen = index === chosen
          return (
            <Pressable
              key={index}
              accessibilityRole="tab"
              aria-selected={isChosen}
              onPress={() => choose(index)}
              onLayout={place(index, isChosen)}
              style={
                isPill
                  ? [styles.pill, isChosen && { backgroundColor: newDesignColors.primaryColor }]
                  : [styles.title, underlined(isChosen)]
              }
            >
              <Text isTruncated variant={isPill && isChosen ? 'mediumText12White' : 'mediumTextBlack'}>
                {label}
              </Text>
            </Pressable>
          )
        })}
      </ScrollView>
      {renderInTabs}
    </HStack>
  )

  const outerScroller = useContext(ScrollerContext)
  const scroller = Header ? setRowsOfPage : outerScroller
  const pages = tabs.map((tab, index) => {
    const isShown = index === drawn && !isDrawing
    if (!isShown && !disableMountOnFocus) return null
    return (
      <Box key={index} style={[scroller ? { flexGrow: 1 } : { flex: 1 }, !isShown && styles.hidden]}>
        <ScrollerContext value={scroller && !isShown ? ignoreRows : scroller}>
          {!isList(tab) ? tab.component : Header ? tab.header : <TabList {...tab} />}
        </ScrollerContext>
      </Box>
    )
  })

  return (
    <>
      {Header ? (
        <FlatList
          ref={list}
          keyboardShouldPersistTaps="handled"
          data={[...cells, ...(steadyRows ?? [])]}
          keyExtractor={(cell, index) =>
            index < cells.length ? String(cell) : `${chosen} ${rows?.keyOf(cell, index - cells.length)}`
          }
          renderItem={({ item, index }) => {
            if (index === 0) {
              return (
                <Box onLayout={({ nativeEvent }) => void (headerHeight.current = nativeEvent.layout.height)}>
                  {Header}
                </Box>
              )
            }
            if (index === 1) return tabs.length ? row : null
            if (index === 2) {
              return (
                <>
                  {pages}
                  {isDrawing && <Box h={Dimensions.get('window').height} />}
                </>
              )
            }
            return <Steady>{rows?.renderRow(item, index - cells.length)}</Steady>
          }}
          stickyHeaderIndices={[1]}
          onScroll={({ nativeEvent }) => {
            scrolled.current = nativeEvent.contentOffset.y
            follow(scrolled.current, headerHeight.current)
          }}
          ListFooterComponent={
            <>
              {!rows?.data?.length && rows?.empty}
              {loader}
              {rows?.footer}
            </>
          }
          onEndReached={loadMore}
          {...longList}
          contentContainerStyle={{ flexGrow: 1 }}
          refreshControl={pull}
        />
      ) : (
        <Box style={scroller ? { flexGrow: 1 } : { flex: 1 }}>
          {row}
          {pages}
        </Box>
      )}
      {chosenTab?.render}
    </>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', backgroundColor: newDesignColors.backgroundColor },
  pillRow: { gap: 7, paddingHorizontal: 7, paddingVertical: 10 },
  tabs: { minWidth: '100%', alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  pill: { padding: 10, borderRadius: 8, backgroundColor: newDesignColors.white },
  title: { flex: 1, alignItems: 'center', paddingVertical: 10 },
  hidden: { display: 'none' },
})
