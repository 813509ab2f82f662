import { useRef } from 'react'
import type { LayoutChangeEvent, LayoutRectangle, ScrollView } from 'react-native'

/** Free beside the tabs in view. */
const margin = 10
/** The tab before stays in view, but no more of it than this. */
const before = 150

/**
 * For a row of tabs that scrolls sideways: brings a tab into view, however long it and the others are. The scroll view
 * takes what stands in `strip`.
 */
export function useTabStrip() {
  const ref = useRef<ScrollView>(null)
  const width = useRef(Infinity)
  const places = useRef<LayoutRectangle[]>([])
  const bringIntoView = (index: number) => {
    const own = places.current[index]
    if (!own) return
    const start = Math.max((places.current[index - 1]?.x ?? 0) - margin, own.x - before)
    const isWhole = own.x + own.width + margin - width.current
    ref.current?.scrollTo({ x: Math.max(0, Math.min(Math.max(start, isWhole), own.x - margin)), animated: true })
  }
  /** For each tab's `onLayout`. The one that is chosen comes into view as soon as it has its place. */
  const place =
    (index: number, isChosen: boolean) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      places.current[index] = nativeEvent.layout
      if (isChosen) bringIntoView(index)
    }
  /** Below another screen it measures nothing, and returns as wide as it was. */
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    void (width.current = nativeEvent.layout.width || width.current)
  return { strip: { ref, onLayout: measure, keyboardShouldPersistTaps: 'handled' as const }, bringIntoView, place }
}
