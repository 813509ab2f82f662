import { LINK_ORIGINS } from '#/core/settings'
import { dispatch } from '#/core/state/storeRef'
import { openInAppBrowser } from '#/platform/webBrowser'
import { openLink } from '#/platform/links'
import { setSelectedSeriesId } from '#/screens/league/leagueSeriesSlice'
import {
  setLeagueTeamFilter,
  setMatchesResultFilter,
  setSelectedLeague,
  setSelectedSeries,
} from '#/screens/league/leagueSlice'
import { setSelectedClubId, setSelectedTeam } from '#/screens/league/leagueTeamSlice'
import { selectMatch } from '#/screens/scorecard/selectMatch'

import type { RootRoute, RootRoutes } from './routes'

/** A screen that a link or a push message leads to. */
export interface Target<Route extends RootRoute = RootRoute> {
  name: Route
  params?: RootRoutes[Route]
}
const target = <Route extends RootRoute>(name: Route, params?: RootRoutes[Route]): Target => ({ name, params })

/** Ids from outside end up in request addresses, so nothing but letters, digits, "-" and "_" is taken for one. */
export const isSafeId = (id: unknown): id is string | number => /^[\w-]+$/.test(String(id ?? ''))

export function parseQueryParams(query = ''): Record<string, string> {
  const pairs = query.split('&').map((piece) => piece.split('='))
  return Object.fromEntries(
    pairs.filter(([name]) => name).map(([name, value = '']) => [decodeURIComponent(name!), decodeURIComponent(value)]),
  )
}

/** The app's own share links encode names twice; a name with a bare "%" was encoded once. */
function decodeName(name = '') {
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

function openLeague(clubId: string) {
  dispatch(setSelectedLeague({ clubId }))
  return target('LeagueTabs')
}

function openSeries(clubId: string, seriesId: string, seriesName: string) {
  const id = Number(seriesId)
  dispatch(setSelectedLeague({ clubId }))
  dispatch(setSelectedSeries({ id, seriesName }))
  dispatch(setMatchesResultFilter({ seriesId: id }))
  dispatch(setLeagueTeamFilter({ seriesId: { id: seriesId, value: seriesName } }))
  return target('LeagueSeriesTabs', { seriesId: id, fromDeepLink: true })
}

function openTeam(clubId: string, seriesId: string, teamId: string) {
  dispatch(setSelectedSeries({ id: Number(seriesId), seriesName: '' }))
  dispatch(setSelectedSeriesId(seriesId))
  // The league is kept with the selected team.
  dispatch(setSelectedTeam(Number(teamId)))
  dispatch(setSelectedClubId(clubId))
  dispatch(setSelectedLeague({ clubId }))
  return target('LeagueTeamTabs', { seriesId: Number(seriesId), fromDeepLink: true })
}

/**
 * Selects in the store what a page of the service's web site shows, and names the screen for it. Nothing for an address
 * with a strange id, null for a page that the app doesn't know.
 */
export function followLink(path: string): Target | undefined | null {
  const [page = '', query] = path.split('?')
  const { clubId = '', matchId = '', seriesId = '', teamId = '', postId = '', seriesName } = parseQueryParams(query)
  const withIds = (ids: string[], open: () => Target) => (ids.every(isSafeId) ? open() : undefined)

  if (page === '/home.do') return withIds([clubId], () => openLeague(clubId))
  if (page === '/maintabs/post-details') return withIds([postId], () => target('PostDetailsScreen', { postId }))
  if (page.includes('/viewScorecard.do')) {
    return withIds([clubId, matchId], () => target('ScoreCardScreen', selectMatch({ clubId, matchId })))
  }
  if (page === '/viewSeries.do') {
    return withIds([clubId, seriesId], () => openSeries(clubId, seriesId, decodeName(seriesName)))
  }
  if (page === '/viewTeam.do') return withIds([clubId, seriesId, teamId], () => openTeam(clubId, seriesId, teamId))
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
    await openLink(address.href)
  }
}
