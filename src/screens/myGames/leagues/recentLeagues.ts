import type { LeagueListItem } from '#/api/leagues'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { isSameLeague } from '#/screens/shared/scoringLeague'

const RECENT_LEAGUES = 'recentLeagues'

/** The leagues that were opened on this device, the last one first. */
export function recentLeagues() {
  const stored = getStoredValueForKey<LeagueListItem[]>(RECENT_LEAGUES)
  return Array.isArray(stored) ? stored : []
}

export function rememberLeague(league: LeagueListItem) {
  const others = recentLeagues().filter((other) => !isSameLeague(other, league))
  storeValueForKey(RECENT_LEAGUES, JSON.stringify([league, ...others]))
}

/** The recent leagues, as the service lists them where it does, before its others. */
export const recentFirst = (recent: LeagueListItem[], listed: LeagueListItem[] = []) => [
  ...recent.map((league) => listed.find((one) => isSameLeague(one, league)) ?? { ...league, role: 'Recent' }),
  ...listed.filter((league) => !recent.some((one) => isSameLeague(one, league))),
]
