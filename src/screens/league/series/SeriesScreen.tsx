import { useTranslation } from '#/i18n'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'

import type { LeagueTabProps } from '../leagueTab'

/** The series of a league. */
export function SeriesScreen(_: LeagueTabProps & { onPressCreateSeries: () => void }) {
  const { t } = useTranslation()
  return <EmptyDataComponent title={t('LEAGUE_SERIES_EMPTY_NORMAL')} />
}
