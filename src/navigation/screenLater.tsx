import { useEffect, useReducer, type ComponentType } from 'react'
import { useSelector } from 'react-redux'

import { getIsConnected } from '#/core/state/selectors'
import { loadLater } from '#/platform/sharedBundle'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'

import { ScreenGuard } from './ScreenGuard'

/**
 * A screen that loads when it is first opened; in a browser it is a file of its own. React's `lazy` would hold the
 * finished screen back for a moment once it has shown a loader, and would never try a failed file again.
 */
export function screenLater(load: () => Promise<{ default: ComponentType }>) {
  let Screen: ComponentType | undefined
  let hasFailed = false
  let loading: Promise<void> | undefined

  function preload() {
    hasFailed = false
    loading ??= loadLater(load).then(
      (module) => void (Screen = module.default),
      () => {
        hasFailed = true
        loading = undefined
      },
    )
    return loading
  }

  function ScreenLater() {
    const [, redraw] = useReducer((count: number) => count + 1, 0)
    // A screen that couldn't be fetched comes with the network.
    const isConnected = useSelector(getIsConnected)
    // The screen may arrive between this drawing and the effect.
    const isDrawn = Boolean(Screen)
    useEffect(() => {
      if (!isDrawn) void preload().then(redraw)
    }, [isDrawn, isConnected])

    if (!Screen) return hasFailed ? <FailureNotice onTryAgain={() => preload().then(redraw)} /> : <LoaderComponent />
    return (
      <ScreenGuard>
        <Screen />
      </ScreenGuard>
    )
  }
  return Object.assign(ScreenLater, { preload })
}
