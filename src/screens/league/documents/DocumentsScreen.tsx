import { useTranslation } from '#/i18n'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'

import type { LeagueTabProps } from '../leagueTab'

/** The documents of a league. */
export function DocumentsScreen(_: LeagueTabProps) {
  const { t } = useTranslation()
  return <EmptyDataComponent title={t('LEAGUE_DOCUMENTS_EMPTY_NORMAL')} />
}
