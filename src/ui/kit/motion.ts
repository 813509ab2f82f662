import { useEffect, useState } from 'react'
import { Animated, Platform } from 'react-native'

/** Moves a value to its goal; on phones apart from the app's own thread. */
export const move = (value: Animated.Value, toValue: number, duration = 180) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: Platform.OS !== 'web' })

/** An opacity that lets a component appear gently. */
export function useFadeIn() {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => move(opacity, 1).start(), [opacity])
  return opacity
}
