import type { ViewStyle } from 'react-native'

/** A background that passes from one colour into the other. */
export const gradient = (from: string, to: string, towards: 'right' | 'bottom' = 'right'): ViewStyle => ({
  experimental_backgroundImage: `linear-gradient(to ${towards}, ${from}, ${to})`,
})
