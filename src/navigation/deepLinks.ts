import { StackActions, type LinkingOptions, type NavigationState, type PartialState } from '@react-navigation/native'

import { LINK_ORIGINS } from '#/core/settings'
import { setDeeplinkPath } from '#/core/state/appSlices'
import { getDeeplinkPath } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { linkOfStart } from '#/platform/links'

import { clearTheWay, followLink, redirectToBrowser } from './links'
import { hasAppStack, openScreen } from './navigate'
import type { RootRoutes } from './routes'

/** The navigation state that a link leads to: its screen over the tabs. */
function getStateFromPath(path: string) {
  try {
    if (path === '' || path === '/') return undefined
    const target = followLink(path)
    if (target === null) void redirectToBrowser(path)
    if (!target) return undefined
    // Before the app's screens stand, the link waits for them: the user may have to sign in first.
    if (!hasAppStack()) dispatch(setDeeplinkPath(path))
    return { routes: [{ name: 'myDrawer' }, target] }
  } catch (error) {
    console.log('Error parsing deep link:', error)
  }
}

/** An app that runs keeps what is open: a link in a message must not end the match that its reader scores. */
function getActionFromState({ routes }: Pick<PartialState<NavigationState>, 'routes'>) {
  if (!hasAppStack()) return undefined
  clearTheWay()
  const { name, params } = routes.at(-1)!
  return StackActions.push(name, params)
}

/** Links to the service's web pages open in the app. */
export const deeplinkingConfig: LinkingOptions<RootRoutes> = {
  prefixes: LINK_ORIGINS,
  getInitialURL: linkOfStart,
  getStateFromPath,
  getActionFromState: getActionFromState as LinkingOptions<RootRoutes>['getActionFromState'],
}

/** Follows the link that waited for the app's screens. */
export function deeplinkNavigationHandler() {
  const path = getDeeplinkPath(getState())
  if (!path) return
  dispatch(setDeeplinkPath(undefined))
  try {
    const target = followLink(path)
    if (target) openScreen(target.name, target.params as never)
  } catch (error) {
    console.log('An error occurred while trying to open the URL:', error)
  }
}
