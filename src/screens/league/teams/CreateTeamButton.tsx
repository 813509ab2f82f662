import { useTranslation } from '#/i18n'

import { CreateButton, FloatingButton } from '../FloatingButton'
import type { SeriesTabProps } from '../seriesTab'
import { openTeamForm } from './openTeamForm'
import { useTeams } from './useTeams'

/** Adds a team, for those who may: under the text of a series without teams, or floating over its teams. */
export function CreateTeamButton({ isFloating = false, ...tab }: SeriesTabProps & { isFloating?: boolean }) {
  const { t } = useTranslation()
  const { answer, series, mayCreate } = useTeams(tab)
  const hasGroups = Boolean(answer.data?.teamsList?.some(({ teams }) => teams))
  if (!mayCreate || isFloating !== hasGroups) return null
  const Button = isFloating ? FloatingButton : CreateButton
  return <Button title={t('CREATE_TEAM')} onPress={() => openTeamForm(tab.clubId, series)} />
}
