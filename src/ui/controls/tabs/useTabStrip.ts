import { useRef } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'

/** Free before the first tab in view. */
const margin = 10
/** The tab before stays in view, but no more of it than this. */
const before = 150

/** For a row of tabs that scrolls sideways: brings a tab into view, however long the others are. */
export function useTabStrip() {
  const strip = useRef<ScrollView>(null)
  const places = useRef<number[]>([])
  const bringIntoView = (index: number) => {
    const [previous = 0, own = 0] = index ? places.current.slice(index - 1, index + 1) : []
    strip.current?.scrollTo({ x: Math.max(0, previous - margin, own - before), animated: true })
  }
  /** For each tab's `onLayout`. The one that is chosen comes into view as soon as it has its place. */
  const place =
    (index: number, isChosen: boolean) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      places.current[index] = nativeEvent.layout.x
      if (isChosen) bringIntoView(index)
    }
  return { strip, bringIntoView, place }
}
