import { useTranslation } from '#/i18n'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'

import type { LeagueTabProps } from '../leagueTab'

/** The leaders of a series. */
export function PlayerStatsScreen(_: LeagueTabProps) {
  const { t } = useTranslation()
  return <EmptyDataComponent title={t('LEAGUE_PLAYER_STATS_EMPTY')} />
}
