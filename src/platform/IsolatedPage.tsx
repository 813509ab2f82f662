import { useImperativeHandle, useRef, useState, type Ref } from 'react'
import { WebView } from 'react-native-webview'

export interface IsolatedPageHandle {
  /** Takes the focus out of the page and closes the keyboard. */
  blur: () => void
}

export interface IsolatedPageProps {
  /** Makes the page when it starts. From then on the page holds what it shows. */
  html: () => string
  /** What the page shows, for those who can't see it. */
  title: string
  /** Told what the page's scripts give to `ReactNativeWebView.postMessage`. */
  onMessage: (message: string) => void
  ref?: Ref<IsolatedPageHandle>
}

/** A page of the app's own that fills its box and can't reach anything of the app but by messages. */
export function IsolatedPage({ html, title, onMessage, ref }: IsolatedPageProps) {
  const view = useRef<WebView>(null)
  const [page, setPage] = useState(() => ({ html: html(), starts: 1 }))
  /** A phone that is short of memory, say for its camera, ends a page and leaves its box empty. */
  const startAgain = () => setPage(({ starts }) => ({ html: html(), starts: starts + 1 }))
  useImperativeHandle(ref, () => ({
    blur: () => view.current?.injectJavaScript('document.activeElement.blur(); true'),
  }))
  return (
    <WebView
      key={page.starts}
      ref={view}
      source={{ html: `<!doctype html>${page.html}` }}
      originWhitelist={['about:blank']}
      accessibilityLabel={title}
      hideKeyboardAccessoryView
      // Else what scrolls around it on Android takes every finger, and nobody gets at the rest of a long text.
      nestedScrollEnabled
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onContentProcessDidTerminate={startAgain}
      onRenderProcessGone={startAgain}
    />
  )
}
