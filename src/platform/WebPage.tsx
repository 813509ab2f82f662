import { WebView } from 'react-native-webview'

export interface WebPageProps {
  address: string
  /** What the page shows, for those who can't see it. */
  title: string
  /** The address that the page is told it was opened from. */
  referrer?: string
}

/** A web page that fills its box. */
export const WebPage = ({ address, title, referrer }: WebPageProps) => (
  <WebView
    source={{ uri: address, headers: referrer ? { Referer: referrer } : undefined }}
    accessibilityLabel={title}
    allowsFullscreenVideo
  />
)
