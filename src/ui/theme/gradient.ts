import type { ViewStyle } from 'react-native'

/** A background that passes from one colour into the other, from left to right. */
export const gradient = (from: string, to: string): ViewStyle => ({
  experimental_backgroundImage: `linear-gradient(to right, ${from}, ${to})`,
})
