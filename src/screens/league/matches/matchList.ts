import type { ReactNode } from 'react'

import type { Id } from '#/api/ids'
import type { LeagueFilter } from '#/screens/shared/seriesChoice'

/** What the lists of results and fixtures get. */
export interface MatchListProps {
  /** Whose page they stand on. */
  page: 'league' | 'series' | 'team'
  clubId: Id
  /** What they are limited to: by choices of the user or by the page. */
  filter: LeagueFilter
  /** The user's choices, above the rows. */
  choices?: ReactNode
}
