/*
 * Shows the app's own HTML in a sandboxed iframe and passes the messages of its scripts to
 * `onMessage`.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'

import type { IsolatedPageProps } from './IsolatedPage'

/** Gives the page the same way to talk as on phones. */
const bridge = `<script>ReactNativeWebView = { postMessage: (message) => parent.postMessage(message, '*') }</script>`

export function IsolatedPage({ html, title, onMessage, ref }: IsolatedPageProps) {
  // Made once, as a new `srcDoc` would reload the frame. The bridge stands first because the
  // page's scripts may call it at once.
  const [page] = useState(() => `<!doctype html>${bridge}${html()}`)
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => ({ blur: () => frame.current?.blur() }))
  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    // Any window can post here, so the sender is compared with this frame.
    if (source === frame.current?.contentWindow) onMessage(String(data))
  })
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event)
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])
  return <iframe ref={frame} srcDoc={page} sandbox="allow-scripts" title={title} style={{ flex: 1, border: 0 }} />
}
