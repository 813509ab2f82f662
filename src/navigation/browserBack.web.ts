import { layers } from '#/ui/kit/layers'

/**
 * Lets the browser's Back close what lies over the app before it leaves a screen. The browser goes back first and tells
 * afterwards, so it is sent forward again, and the page begins with an entry for the way back from its first screen.
 * Called before the navigation follows the browser.
 */
export function closeLayersOnBack() {
  history.replaceState({ isBeforeApp: true }, '')
  history.pushState(null, '')

  let isLedByApp = false
  const go = history.go.bind(history)
  history.go = (distance) => {
    isLedByApp = true
    go(distance)
  }

  let returned: (() => void) | undefined
  const follow = (event: PopStateEvent) => {
    const layer = layers.at(-1)
    if (returned) {
      returned()
      returned = undefined
    } else if (isLedByApp) {
      isLedByApp = false
      return
    } else if (layer) {
      returned = layer.close
      history.forward()
    } else if (event.state?.isBeforeApp) history.back()
    else return
    event.stopImmediatePropagation()
  }
  addEventListener('popstate', follow, { capture: true })
}
