import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'

import { isSameId, type MatchIds } from '#/api/ids'
import { EditionSettings } from '#/core/settings'
import { withinPatience } from '#/core/format'
import { setLoader } from '#/core/state/appSlices'
import { handInScreenInFront } from '#/core/state/screenInFront'
import { dispatch } from '#/core/state/storeRef'
import { PITCH_MAP_DIRECTIONS, SCORING_SCREEN_V1, WAGON_WHEEL_DIRECTIONS } from '#/core/strings'

import type { RootRoute, RootRoutes, TabRoute, TabRoutes } from './routes'

/** The way to navigate from outside a screen: for modals over the app, and for links and push taps. */
export const navigationRef = createNavigationContainerRef<RootRoutes>()

/** Whether the app's screens stand, and not the login screens. */
export const hasAppStack = () =>
  navigationRef.isReady() && Boolean(navigationRef.getRootState()?.routeNames?.includes('myDrawer'))

const openRoutes = () => (hasAppStack() ? navigationRef.getRootState()!.routes : [])

/** Whether a screen is open, be it below others. */
export const isOpen = (name: RootRoute) => openRoutes().some((route) => route.name === name)

/** Two quick presses on a button are one: while a screen slides in, the button below it still takes them. */
const doublePress = 500
let lastOpenedAt = -doublePress

const isOnTop = (name: RootRoute) => navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === name

/** Opens a screen on top of the ones that are open. Does nothing while the app shows the login screens. */
export function openScreen<Route extends RootRoute>(
  ...[name, params]: undefined extends RootRoutes[Route]
    ? [name: Route, params?: RootRoutes[Route]]
    : [name: Route, params: RootRoutes[Route]]
) {
  if (!hasAppStack() || (isOnTop(name) && performance.now() - lastOpenedAt < doublePress)) return
  lastOpenedAt = performance.now()
  navigationRef.dispatch(StackActions.push(name, params))
}

/** A navigator's state. One that is inside a screen appears a moment after it. */
interface Level {
  index?: number
  routes: { key?: string; state?: Level }[]
}

/** From the root down to the screen in front. */
function keysInFront(level?: Level): (string | undefined)[] {
  if (!level) return []
  const { key, state } = level.routes[level.index ?? level.routes.length - 1]!
  return [key, ...keysInFront(state)]
}

/** Tells later whether the screen that is in front now still is: what a late answer opens or closes is not for others. */
export function screenInFront() {
  const current = () => keysInFront(navigationRef.isReady() ? navigationRef.getRootState() : undefined)
  const key = current().findLast(Boolean)
  return () => !key || current().includes(key)
}
handInScreenInFront(screenInFront)

/**
 * Covers the screen in front while something is on its way to it. Whoever leaves that screen waits no longer, and a scorer
 * waits no longer than for anything else that covers his keys. The result says whether it has come while he waited.
 */
export async function waitHere(work: Promise<unknown>) {
  const isInFront = screenInFront()
  let stopListening = () => {}
  const hasLeft = new Promise<void>((resolve) => {
    stopListening = navigationRef.addListener('state', () => !isInFront() && resolve())
  })
  const done = work.then(() => true)
  dispatch(setLoader(true))
  const hasCome = await Promise.race([isOnTop(SCORING_SCREEN_V1) ? withinPatience(done) : done, hasLeft])
  dispatch(setLoader(false))
  stopListening()
  return Boolean(hasCome) && isInFront()
}

/** Goes back from a screen, once: while it slides out it still takes presses, which are not for the one below. */
export function closeScreen(name: RootRoute) {
  if (isOnTop(name)) navigationRef.goBack()
}

interface OpenRoute {
  key: string
  name: string
  params?: Partial<MatchIds> & { match?: Partial<MatchIds> }
}

const isOfMatch =
  ({ clubId, matchId }: MatchIds) =>
  ({ params }: OpenRoute) => {
    const match = params?.match ?? params
    return isSameId(match?.matchId, matchId) && isSameId(match?.clubId, clubId)
  }

/** Whether a match is open for scoring, be it below other screens. */
export const isScored = (match: MatchIds) =>
  openRoutes()
    .filter(isOfMatch(match))
    .some(({ name }) => name === SCORING_SCREEN_V1)

/** The deliveries of a match whose way a screen asks for, be it below others. */
export const openDeliveries = (match: MatchIds) =>
  openRoutes()
    .filter((route) => capturesWay(route) && isOfMatch(match)(route))
    .map(({ params }) => (params as RootRoutes['Pitch Map']).data)

const capturesWay = ({ name }: OpenRoute) => name === PITCH_MAP_DIRECTIONS || name === WAGON_WHEEL_DIRECTIONS

/** Closes screens wherever they stand: what was opened over them stays. */
function closeAll(isClosed: (route: OpenRoute) => boolean) {
  const open = openRoutes()
  const routes = open.filter((route) => !isClosed(route))
  if (routes.length === open.length) return
  navigationRef.dispatch((state) => CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state))
}

/** Closes the screen with this key. */
export const closeRoute = (key: string) => closeAll((route) => route.key === key)

/** Closes whatever is open of a match, or the screens of it that are named. */
export const closeScreensOf = (match: MatchIds, names?: RootRoute[]) =>
  closeAll((route) => isOfMatch(match)(route) && (!names || names.some((name) => name === route.name)))

const preparesMatch = ({ name, params }: OpenRoute) =>
  name === 'matchPreviewScreen' ||
  name === 'playerSelectionScreen' ||
  (name === 'AddPlayersFromClub' && !params?.matchId)

/** Closes the screens that prepare a match, but for one that prepares the next: what is chosen there is held once. */
export const closeSetup = (next?: string) => closeAll((route) => preparesMatch(route) && route.key !== next)

/** Opens a screen in place of the one with this key. */
export function replaceRoute<Route extends RootRoute>(key: string, next: Route, params: RootRoutes[Route]) {
  const isStillOpen = openRoutes().some((route) => route.key === key)
  const { key: target } = navigationRef.getRootState()!
  if (isStillOpen) navigationRef.dispatch({ ...StackActions.replace(next, params), source: key, target })
}

/** Returns to a screen that is open below, or opens it when it isn't. */
function returnTo<Route extends RootRoute>(name: Route, params?: RootRoutes[Route]) {
  if (hasAppStack()) navigationRef.dispatch(StackActions.popTo(name, params))
}

/** Back to the lists of matches, whatever was opened over them. Some editions have them in a tab. */
export function backToHub() {
  if (EditionSettings.hideInternational && !isOpen('liveScoringScreen')) openTab('Score', { type: 'scoring' })
  else returnTo('liveScoringScreen', { type: 'scoring' })
}

/** Back to a running match, from any screen that was opened over it. */
export const backToScoring = ({ clubId, matchId }: RootRoutes['ScoringScreen']) =>
  returnTo(SCORING_SCREEN_V1, { clubId, matchId })

/** Closes the screen with this key and those that led to it from another one, which stays. */
export function closeBackTo(name: RootRoute, key: string) {
  const routes = openRoutes()
  const last = routes.findIndex((route) => route.key === key)
  const first = routes.findLastIndex((route, index) => index < last && route.name === name) + 1
  closeAll((route) => routes.indexOf(route as never) >= first && routes.indexOf(route as never) <= last)
}

const inTab = <Tab extends TabRoute>(tab: Tab, params?: TabRoutes[Tab]): RootRoutes['myDrawer'] =>
  ({ screen: 'AppStack', params: { screen: tab, params } }) as never

/** Shows a tab at the foot of the app, closing the screens over it. */
export const openTab = <Tab extends TabRoute>(tab: Tab, params?: TabRoutes[Tab]) =>
  returnTo('myDrawer', inTab(tab, params))

/** The same with the tabs made anew: no menu, sheet or dialog of theirs stays open. */
export const openFreshTab = <Tab extends TabRoute>(tab: Tab, params?: TabRoutes[Tab]) =>
  navigationRef.resetRoot({ routes: [{ name: 'myDrawer', params: inTab(tab, params) }] })
