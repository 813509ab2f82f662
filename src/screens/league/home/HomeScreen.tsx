import type { LeagueTabProps } from '../leagueTab'

/** The first tab of a league: what it is, and what is new. */
export function HomeScreen(_: LeagueTabProps) {
  return null
}
