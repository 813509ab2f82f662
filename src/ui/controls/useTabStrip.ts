import { useRef } from 'react'
import type { ScrollView } from 'react-native'

/** For a row of tabs that scrolls sideways: brings a tab into view, taking tabs to be some 100 points wide. */
export function useTabStrip() {
  const strip = useRef<ScrollView>(null)
  const bringIntoView = (index: number) =>
    strip.current?.scrollTo({ x: Math.max(0, index * 100 - 200), animated: true })
  return { strip, bringIntoView }
}
