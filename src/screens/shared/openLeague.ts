import { setIsMultiSportSupportModalOpen } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { openScreen } from '#/navigation/navigate'
import type { LeagueListItem } from '#/screens/league/leagueTypes'

/** Opens the page of a league. For other sports the app names another one, which has them. */
export function openLeague({ clubId, role, sport = 'Cricket' }: Pick<LeagueListItem, 'clubId' | 'role' | 'sport'>) {
  if (sport === 'Cricket') openScreen('LeagueTabs', { clubId, role })
  else dispatch(setIsMultiSportSupportModalOpen(true))
}
