import type { LeagueListItem } from '#/api/leagues'
import { setIsMultiSportSupportModalOpen } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { openScreen } from '#/navigation/navigate'

/** Opens the page of a league, and tells whether it has one. For other sports the app names another app. */
export function openLeague({ clubId, role, sport = 'Cricket' }: Pick<LeagueListItem, 'clubId' | 'role' | 'sport'>) {
  const hasPage = sport === 'Cricket'
  if (hasPage) openScreen('LeagueTabs', { clubId, role })
  else dispatch(setIsMultiSportSupportModalOpen(true))
  return hasPage
}
