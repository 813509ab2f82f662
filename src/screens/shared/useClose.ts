import { useRoute } from '@react-navigation/native'

import { closeRoute, replaceRoute } from '#/navigation/navigate'
import type { RootRoute, RootRoutes } from '#/navigation/routes'

/** Closes the screen, once, and no other one: by the time of an answer the user may have opened something over it. */
export function useClose() {
  const { key } = useRoute()
  return () => closeRoute(key)
}

/** Opens another screen in place of this one, wherever it stands: the way back leads to what was below. */
export function useReplace() {
  const { key } = useRoute()
  return <Route extends RootRoute>(next: Route, params: RootRoutes[Route]) => replaceRoute(key, next, params)
}
