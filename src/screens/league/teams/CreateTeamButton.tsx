import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'

import { openNewTeam } from '../ControlPanel'
import { FloatingButton } from '../FloatingButton'
import type { LeagueTabProps } from '../leagueTab'
import { getTeamsListThunk } from '../leagueThunks'
import { mayCreateTeam } from './mayCreateTeam'

/** Floats over the teams of a series while the user may add to them. */
export function CreateTeamButton({ clubId, seriesList, shown }: LeagueTabProps) {
  const { t } = useTranslation()
  const { data } = useAnswer(getTeamsListThunk, shown && { clubId, seriesID: shown.seriesID })
  if (!mayCreateTeam(data, seriesList, shown)) return null
  return <FloatingButton title={t('CREATE_TEAM')} onPress={() => openNewTeam(clubId, shown, t('CREATE_TEAM'))} />
}
