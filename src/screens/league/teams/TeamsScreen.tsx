import { useTranslation } from '#/i18n'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'

import type { LeagueTabProps } from '../leagueTab'

/** The teams of a series. */
export function TeamsScreen(_: LeagueTabProps) {
  const { t } = useTranslation()
  return <EmptyDataComponent title={t('LEAGUE_TEAMS_EMPTY_NORMAL')} />
}
