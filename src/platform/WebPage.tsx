import { useRef, useState } from 'react'
import { WebView } from 'react-native-webview'

export interface WebPageProps {
  address: string
  /** What the page shows, for those who can't see it. */
  title: string
  /** The address that the page is told it was opened from. */
  referrer?: string
  /** Runs in every page before its own scripts. A browser lets nobody into the pages of others: there no script runs. */
  firstScript?: string
  /** Gives what to run in a page that has loaded, by its address: in the first one and in all that it leads to. */
  scriptFor?: (address: string) => string | undefined
  /** Told what scripts give to `ReactNativeWebView.postMessage`. */
  onMessage?: (message: string) => void
}

/** A web page that fills its box. */
export function WebPage({ address, title, referrer, firstScript, scriptFor, onMessage }: WebPageProps) {
  const view = useRef<WebView>(null)
  const [starts, setStarts] = useState(1)
  /** A phone that is short of memory ends a page, as while another app is open, and leaves its box empty. */
  const startAgain = () => setStarts(starts + 1)
  const runScript = (loadedAddress: string) => {
    const script = scriptFor?.(loadedAddress)
    if (script) view.current?.injectJavaScript(script)
  }
  return (
    <WebView
      key={starts}
      ref={view}
      source={{ uri: address, headers: referrer ? { Referer: referrer } : undefined }}
      accessibilityLabel={title}
      allowsFullscreenVideo
      domStorageEnabled
      startInLoadingState
      injectedJavaScriptBeforeContentLoaded={firstScript}
      onLoadEnd={({ nativeEvent }) => runScript(nativeEvent.url)}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onContentProcessDidTerminate={startAgain}
      onRenderProcessGone={startAgain}
    />
  )
}
