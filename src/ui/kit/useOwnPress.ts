import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

type Press = (event: GestureResponderEvent) => void

/** Two presses that are so close, in milliseconds and in points, are one double press. */
const closeInTime = 300
const closeInPlace = 20
/** A thumb that bounces is quicker than one that presses again. */
const bounce = 200

interface PressedPlace {
  pageX?: number
  pageY?: number
  /** When the thumb came up, however late the app gets to it. Browsers tell it beside the place. */
  timestamp?: number
  /** Browsers count the presses of a quick series themselves, and know a double press from two single ones. */
  detail?: number
}

let last: { control: object; time: number; x: number; y: number } | undefined

/** Whether a press is one of its own, and doesn't go on with one that began on another control. */
function isOwnPress(control: object, ignoresBounces: boolean, event?: GestureResponderEvent) {
  const { pageX: x, pageY: y, detail: count, timestamp }: PressedPlace = event?.nativeEvent ?? {}
  // A keyboard or a screen reader presses nowhere.
  if (!x || !y) return true

  const time = timestamp ?? event!.timeStamp
  const pause = last ? Math.abs(time - last.time) : Infinity
  const isClose = last && pause < closeInTime && Math.hypot(x - last.x, y - last.y) < closeInPlace
  const isDouble = isClose && count !== 1
  last = { control: isDouble ? last!.control : control, time, x, y }
  return last.control === control && !(isDouble && ignoresBounces && pause < bounce)
}

/**
 * Takes only presses that are meant for the calling control. After the first press of a double press a dialog or a
 * screen may have gone, and the second one would enter a ball on the keypad below. A control that ignores bounces
 * takes a double press of its own for one, too.
 */
export function useOwnPress(onPress?: Press | null, ignoresBounces = false) {
  const control = useRef(null)
  return (
    onPress && ((event: GestureResponderEvent) => void (isOwnPress(control, ignoresBounces, event) && onPress(event)))
  )
}
