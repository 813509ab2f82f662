import type { LeagueListItem } from '#/api/leagues'
import { getGlState, glDispatch } from '#/core/state/gl'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { storeClubDetails } from '#/scoring/engine'

/** A league of the user, as the clubs list names it. */
export interface ScoringLeague {
  clubId: number
  /** May hold HTML entities. */
  clubName: string
  role: 'Playing' | 'Following'
  sport?: string
  logo_file_path?: string
  [field: string]: unknown
}

/** The league that was last chosen for scoring is kept under this key. */
const LAST_LEAGUE = 'clubId'
export const lastLeague = () => getStoredValueForKey<ScoringLeague>(LAST_LEAGUE) || undefined

/** The league whose matches can be scored. */
export const selectedLeague = () => getGlState().liveScoring.selectedClub as ScoringLeague | undefined

export function chooseLeague(league: ScoringLeague | LeagueListItem) {
  storeValueForKey(LAST_LEAGUE, JSON.stringify(league))
  glDispatch(storeClubDetails({ ...league, clubId: Number(league.clubId) }))
}

/** Matches are scored only in leagues that the user plays in. */
export const playingLeagues = () =>
  ((getGlState().liveScoring.clubsList ?? []) as ScoringLeague[]).filter(({ role }) => role === 'Playing')

type Named = { clubId?: number | string } | undefined
export const isSameLeague = (one: Named, other: Named) => Number(one?.clubId) === Number(other?.clubId)
