import { useImperativeHandle, useRef, type Ref } from 'react'
import { WebView } from 'react-native-webview'

export interface IsolatedPageHandle {
  /** Takes the focus out of the page and closes the keyboard. */
  blur: () => void
}

export interface IsolatedPageProps {
  html: string
  /** What the page shows, for those who can't see it. */
  title: string
  /** Told what the page's scripts give to `ReactNativeWebView.postMessage`. */
  onMessage: (message: string) => void
  ref?: Ref<IsolatedPageHandle>
}

/** A page of the app's own that fills its box and can't reach anything of the app but by messages. */
export function IsolatedPage({ html, title, onMessage, ref }: IsolatedPageProps) {
  const view = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({
    blur: () => view.current?.injectJavaScript('document.activeElement.blur(); true'),
  }))
  return (
    <WebView
      ref={view}
      source={{ html: `<!doctype html>${html}` }}
      originWhitelist={['about:blank']}
      accessibilityLabel={title}
      hideKeyboardAccessoryView
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
    />
  )
}
