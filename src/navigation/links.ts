import { setIsLanguageModalOpen, setSessionExpired } from '#/core/session/loginSlice'
import { LINK_ORIGINS } from '#/core/settings'
import { setIsMultiSportSupportModalOpen } from '#/core/state/appSlices'
import { getSkipLogin } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { openInSystem } from '#/platform/links'
import { openInAppBrowser } from '#/platform/webBrowser'
import { matchCentreParams } from '#/screens/shared/matchCentre'

import type { RootRoute, RootRoutes } from './routes'

/** A screen that a link or a push message leads to. */
export interface Target<Route extends RootRoute = RootRoute> {
  name: Route
  params?: RootRoutes[Route]
}
const target = <Route extends RootRoute>(name: Route, params?: RootRoutes[Route]): Target => ({ name, params })

/** What is opened from outside isn't covered by a question of the app. The dialogs of a screen wait for its return. */
export function clearTheWay() {
  dispatch(setIsLanguageModalOpen(false))
  dispatch(setIsMultiSportSupportModalOpen(false))
  if (getSkipLogin(getState())) dispatch(setSessionExpired(false))
}

/** Ids from outside end up in request addresses, so nothing but letters, digits, "-" and "_" is taken for one. */
export const isSafeId = (id: unknown): id is string | number => /^[\w-]+$/.test(String(id ?? ''))

/** A name that somebody typed into an address, say "50%", may not be encoded. */
function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

export function parseQueryParams(query = ''): Record<string, string> {
  const pairs = query.split('&').map((piece) => piece.split('='))
  return Object.fromEntries(
    pairs.filter(([name]) => name).map(([name, value = '']) => [decoded(name!), decoded(value)]),
  )
}

/**
 * Names the screen for a page of the service's web site. Nothing for an address with a strange id, null for a page that
 * the app doesn't know.
 */
export function followLink(path: string): Target | undefined | null {
  const [page = '', query] = path.split('?')
  const { clubId = '', matchId = '', seriesId = '', teamId = '', postId = '' } = parseQueryParams(query)
  const withIds = (ids: string[], open: () => Target) => (ids.every(isSafeId) ? open() : undefined)

  if (page === '/home.do') return withIds([clubId], () => target('LeagueTabs', { clubId }))
  if (page === '/maintabs/post-details') return withIds([postId], () => target('PostDetailsScreen', { postId }))
  if (page.includes('/viewScorecard.do')) {
    return withIds([clubId, matchId], () => target('ScoreCardScreen', matchCentreParams({ clubId, matchId })))
  }
  if (page === '/viewSeries.do') {
    return withIds([clubId, seriesId], () => target('LeagueSeriesTabs', { clubId, seriesId }))
  }
  if (page === '/viewTeam.do') {
    // A team that was found outside a series is shared without one.
    const ofSeries = seriesId ? { seriesId } : {}
    return withIds([clubId, teamId, ...Object.values(ofSeries)], () =>
      target('LeagueTeamTabs', { clubId, ...ofSeries, teamId }),
    )
  }
  return null
}

/** Opens a page of the web site over the app; a path can't lead to any other site. */
export async function redirectToBrowser(path: string) {
  const origin = LINK_ORIGINS[0]!
  const address = new URL(path, origin)
  if (address.origin !== new URL(origin).origin) return
  try {
    await openInAppBrowser(address.href)
  } catch (error) {
    console.log('Failed to open in-app browser:', error)
    await openInSystem(address.href)
  }
}
