import { useEffect, useState } from 'react'

import { layers } from '#/ui/kit/layers'

import { deeplinkingConfig } from './deepLinks'
import { navigationRef } from './navigate'

/** The page's address when it was opened. From then on it stays bare, so that a reload starts afresh. */
const address = location.pathname + location.search

/** The navigation keeps out of the browser's history. */
const linking = { ...deeplinkingConfig, enabled: false }

const isBeforeApp = () => Boolean(history.state?.isBeforeApp)

/** What Back closes: what lies over the app, else the screen on top. */
const closing = () =>
  layers.at(-1)?.close ?? (navigationRef.isReady() && navigationRef.canGoBack() ? navigationRef.goBack : undefined)

/** The browser goes back first and tells afterwards: it is sent forward again unless it leaves the app. */
function followBack() {
  if (!isBeforeApp()) return
  const close = closing()
  if (!close) return history.back()
  history.forward()
  close()
}

/** In a tab of its own the app has nothing to leave for: its user goes on. */
const stay = () => isBeforeApp() && history.forward()

/**
 * The browser's Back does what a phone's back key does. So the page has just two entries in the browser's history, one for
 * the app and one before it, and none can bring back a screen that has closed.
 */
export function useBrowser() {
  const [initialState] = useState(() => deeplinkingConfig.getStateFromPath!(address, undefined))
  useEffect(() => {
    if (!history.state?.isApp) {
      history.replaceState({ isBeforeApp: true }, '', '/')
      history.pushState({ isApp: true }, '', '/')
    }
    addEventListener('popstate', followBack)
    addEventListener('pointerdown', stay)
    return () => {
      removeEventListener('popstate', followBack)
      removeEventListener('pointerdown', stay)
    }
  }, [])
  return { initialState, linking }
}
