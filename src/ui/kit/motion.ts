import { Animated, Platform } from 'react-native'

/** Moves a value to its goal; on phones apart from the app's own thread. */
export const move = (value: Animated.Value, toValue: number, duration = 180) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: Platform.OS !== 'web' })
