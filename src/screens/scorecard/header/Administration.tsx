/*
 * Offers the match's administration behind a settings button: editing the summary, writing two
 * kinds of report and deleting the match. The flags in `info` and `headers` decide which entries
 * the action sheet lists, and guests or users without a single right get no button. The delete
 * entry doesn't delete by itself but opens a confirmation, whose Yes runs the deletion.
 */
import { useRef } from 'react'
import { useSelector } from 'react-redux'

import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { deleteMatch } from '#/screens/shared/deleteMatch'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { DeleteModal } from '#/ui/controls/dialogs/DeleteModal'
import { toldInModal } from '#/ui/controls/dialogs/told'
import { useAsked } from '#/ui/controls/dialogs/useAsked'
import { IconButton } from '#/ui/kit/Icon'

import type { MatchTabProps } from '../matchTabs'

type Page = Pick<MatchTabProps, 'info' | 'headers'>

/**
 * A right counts as granted if its flag is exactly 1. While `info` or `headers` is still missing
 * its flags are undefined, so those rights are withheld until the answer is there.
 */
const rightsOf = ({ info, headers }: Page) => ({
  summary: info?.canUpdateMatchSummary === 1,
  umpireReport: info?.canCreateUmpireReport === 1,
  captainReport: info?.canCreateCaptainReport === 1,
  deletion: headers?.canDeleteScoreCard === 1,
})

/**
 * One granted right is enough. The match header also uses this to decide on its documents button,
 * so a right added to `rightsOf` widens that button's audience too.
 */
export const mayManage = (page: Page) => Object.values(rightsOf(page)).some(Boolean)

/** What the user may do with the match, which is nothing for guests. */
export function Administration({ clubId, matchId, ...page }: MatchTabProps) {
  const { t } = useTranslation()
  const isGuest = useSelector(getSkipLogin)
  const sheet = useRef<ActionSheetHandle>(null)
  const { about: isAsking = false, isBusy, ask, close, confirm } = useAsked<true>()
  // This return has to stay below the hooks: the rights may arrive between two renders, and React
  // needs the same hooks in the same order each time.
  if (isGuest || !mayManage(page)) return null

  const rights = rightsOf(page)
  const updateSummary = () =>
    openScreen('UpdateMatchSummaryScreen', { clubId, matchId, fixtureId: page.info?.fixtureId })
  const items = [
    { isGranted: rights.summary, title: t('UPDATE_MATCH_SUMMARY'), action: updateSummary },
    {
      isGranted: rights.umpireReport,
      title: t('UMPIRE_MATCH_REPORT'),
      action: () => openScreen('UmpireMatchReportScreen', { clubId, matchId }),
    },
    {
      isGranted: rights.captainReport,
      title: t('CAPTAIN_MATCH_REPORT'),
      action: () => openScreen('CaptainMatchReportScreen', { clubId, matchId }),
    },
    { isGranted: rights.deletion, title: t('DELETE_MATCH'), action: () => ask(true) },
  ]
  // Not called here but handed to `confirm`, so the request starts after the user has said yes.
  const remove = () => toldInModal(t('DELETE_MATCH'), deleteMatch({ clubId, matchId }))
  return (
    <>
      <IconButton name="settings" label="Administration" size={20} onPress={() => sheet.current?.open()} />
      <ActionSheetComponent ref={sheet} actionSheetItems={items.filter(({ isGranted }) => isGranted)} />
      <DeleteModal
        showModal={isAsking}
        headerTitle={t('DELETE_MATCH')}
        description={t('ARE_YOU_SURE_TO_DELETE_THE_MATCH')}
        rightButtonTitle={t('YES')}
        isBusy={isBusy}
        onClose={close}
        onClickCancel={close}
        onClickOk={() => void confirm(remove)}
      />
    </>
  )
}
