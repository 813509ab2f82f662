import { useTranslation } from '#/i18n'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'

import type { LeagueTabProps } from '../leagueTab'

/** The standings of a series. */
export function PointsTableScreen(_: LeagueTabProps) {
  const { t } = useTranslation()
  return <EmptyDataComponent title={t('LEAGUE_POINTS_EMPTY')} />
}
