/*
 * Builds the entries of an administrator's sheet from the rights and counts in the details of a
 * league. The page opens the sheet through the ref that it passes in. The two ways to create a
 * series are a function of their own, since the page of the league offers them in a second sheet
 * as well.
 */
import type { Ref } from 'react'

import type { Id } from '#/api/ids'
import type { LeagueDetails } from '#/api/leagues'
import type { SeriesListItem } from '#/api/series'
import { type Translate, useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'

import { openTeamForm } from './teams/openTeamForm'

/** The two kinds of series that an administrator can create. */
export const waysToCreateSeries = (clubId: Id, t: Translate) => [
  {
    title: t('CREATE_STANDARD_SERIES'),
    action: () => openScreen('ManageSeriesScreen', { mode: 'Add', type: 'standard', clubId }),
  },
  {
    title: t('CREATE_ADVANCED_SERIES'),
    action: () => openScreen('ManageAdvancedSeriesScreen', { mode: 'Add', clubId }),
  },
]

interface ControlPanelProps {
  ref: Ref<ActionSheetHandle>
  clubId: Id
  /**
   * Missing until it has loaded; the sheet then has no entries.
   */
  details?: LeagueDetails
  /**
   * The series that the page shows at the moment, which the team form gets along with the league.
   */
  shown?: SeriesListItem
}

/** What an administrator can do in a league. */
export function ControlPanel({ ref, clubId, details, shown }: ControlPanelProps) {
  const { t } = useTranslation()
  const { canApprovePlayers, canApproveProfileClaims, approvePlayersCount = 0, profileClaimsCount = 0 } = details ?? {}
  const leagueActions = [
    ...waysToCreateSeries(clubId, t),
    { title: t('CREATE_TEAM'), action: () => openTeamForm(clubId, shown, { showAllSeries: true }) },
    { title: t('CREATE_SCHEDULE'), action: () => openScreen('ManageFixtureScreen', { mode: 'Add', clubId }) },
    {
      title: `${t('APPROVE_PLAYERS')} (${approvePlayersCount})`,
      action: () => openScreen('ApprovePlayersScreen', { clubId }),
    },
  ]
  const claims = {
    title: `${t('PLAYER_PROFILE_CLAIMS')} (${profileClaimsCount})`,
    action: () => openScreen('PlayerProfileClaimScreen', { clubId }),
  }
  // Each right adds its own group, and just the number 1 grants it. With both there are six
  // entries, with claims alone there is one.
  return (
    <ActionSheetComponent
      ref={ref}
      title={t('CONTROL_PANEL')}
      actionSheetItems={[
        ...(canApprovePlayers === 1 ? leagueActions : []),
        ...(canApproveProfileClaims === 1 ? [claims] : []),
      ]}
    />
  )
}
