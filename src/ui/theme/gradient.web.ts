import type { ViewStyle } from 'react-native'

/** The browser has another name for it. */
export const gradient = (from: string, to: string) =>
  ({ backgroundImage: `linear-gradient(to right, ${from}, ${to})` }) as ViewStyle
