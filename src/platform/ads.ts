import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

interface AdViewProps {
  adUnitId: string
  style?: StyleProp<ViewStyle>
}

/** The native part that draws ads, in builds that show any. */
interface AdViews {
  Banner: ComponentType<AdViewProps & { adType: string }>
  Inline: ComponentType<AdViewProps>
  /** Tells when all ads are to be shown or hidden, until the result is called. */
  onShowStatus(listener: (adShowStatus: boolean) => void): () => void
}

let connected: AdViews | undefined

export function connectAdViews(views: AdViews) {
  connected = views
}

export const adViews = () => connected
