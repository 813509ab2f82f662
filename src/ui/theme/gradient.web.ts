import type { ViewStyle } from 'react-native'

/** The browser has another name for it. */
export const gradient = (from: string, to: string, towards: 'right' | 'bottom' = 'right') =>
  ({ backgroundImage: `linear-gradient(to ${towards}, ${from}, ${to})` }) as ViewStyle
