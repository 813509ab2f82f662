import { useEffect, useReducer, type ComponentType } from 'react'

import { LoaderComponent } from '#/ui/controls/LoaderComponent'

/**
 * A set of screens that loads after the app has started. React's `lazy` would hold the finished screen back for a
 * moment once it has shown a loader, which the way to the first screen can't afford.
 */
export function screensLater(load: () => Promise<{ default: ComponentType }>) {
  let Screens: ComponentType | undefined
  let loading: Promise<void> | undefined
  const preload = () => (loading ??= load().then((module) => void (Screens = module.default)))

  function Stack() {
    const [, redraw] = useReducer((count: number) => count + 1, 0)
    useEffect(() => {
      if (!Screens) void preload().then(redraw)
    }, [])
    return Screens ? <Screens /> : <LoaderComponent />
  }
  return Object.assign(Stack, { preload })
}
