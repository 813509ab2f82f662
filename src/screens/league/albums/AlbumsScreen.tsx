import { useTranslation } from '#/i18n'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'

import type { LeagueTabProps } from '../leagueTab'

/** The albums of a league. */
export function AlbumsScreen(_: LeagueTabProps) {
  const { t } = useTranslation()
  return <EmptyDataComponent title={t('LEAGUE_ALBUMS_EMPTY_NORMAL')} />
}
