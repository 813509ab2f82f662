import { useRef } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'

/** So much of the tab before stays in view. */
const before = 60

/** For a row of tabs that scrolls sideways: brings a tab into view, however long the others are. */
export function useTabStrip() {
  const strip = useRef<ScrollView>(null)
  const places = useRef<number[]>([])
  const bringIntoView = (index: number) =>
    strip.current?.scrollTo({ x: Math.max(0, (places.current[index] ?? 0) - before), animated: true })
  /** For each tab's `onLayout`. The one that is chosen comes into view as soon as it has its place. */
  const place =
    (index: number, isChosen: boolean) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      places.current[index] = nativeEvent.layout.x
      if (isChosen) bringIntoView(index)
    }
  return { strip, bringIntoView, place }
}
