import type { Ref } from 'react'

import type { LeagueFilter } from './filter/seriesChoice'
import type { Id, SeriesListItem } from './leagueTypes'

/** What each tab of a league's page gets. */
export interface LeagueTabProps {
  clubId: Id
  /** The league's series, newest first. */
  seriesList: SeriesListItem[]
  /** The choices above the tabs' lists, which all tabs share. */
  filter: LeagueFilter
  onChangeFilter: (filter: LeagueFilter) => void
  /** The one series of tables and statistics, which can't show all. */
  shown?: SeriesListItem
  /** For a tab whose rows aren't a `TabList`: what a pull loads anew. */
  ref?: Ref<{ onRefresh: () => Promise<unknown> }>
}
