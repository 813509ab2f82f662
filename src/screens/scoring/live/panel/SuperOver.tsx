/*
 * Offers two ways on from a tie and keeps one state for both dialogs, so at most one is open. The
 * first button asks for the batting team and starts the super over with its id; the second reports
 * the end of the match, asks for the winner and passes the choice to endMatchWithWinner.
 */
import { useState } from 'react'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getBattingTeamName, getLiveMatchDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { startSuperOver } from '#/scoring/engine'
import { SelectModalComponent, type SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import { isBusy } from '../isBusy'
import { endMatchWithWinner, reportEndOfMatch, type SetIsLoading } from './endMatch'
import { PanelButton } from './PanelButton'
import { teamOptions, WinnerModal } from './WinnerModal'

/** The sides are level: a super over, or the end all the same. */
export function SuperOver({ setIsLoading }: { setIsLoading: SetIsLoading }) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const teams = teamOptions(useGlSelector(getLiveMatchDetails))
  const battingTeamName = useGlSelector(getBattingTeamName)
  // Read once, at mount: the batting team is found by name and marked, or nothing is when no name
  // matches. Later changes in the store don't move the mark; only start does, and the winner
  // dialog then shows the same team marked.
  const [marked, setMarked] = useState(teams.find(({ value }) => value === battingTeamName))
  const [dialog, setDialog] = useState<'battingTeam' | 'winner'>()
  const close = () => setDialog(undefined)

  const start = (team: SelectOption) => {
    close()
    setMarked(team)
    startSuperOver(session, Number(team.id))
  }
  const askForWinner = () => {
    reportEndOfMatch()
    setDialog('winner')
  }
  // Without a network the dialog is set to open again, but endMatchWithWinner is called either
  // way.
  const chooseWinner = (winner: number) => {
    // He can choose again once he has read that there is no network.
    if (!getState().netInfo.isConnected) setDialog('winner')
    endMatchWithWinner(session, winner, setIsLoading)
  }
  return (
    <>
      <PanelButton title={t('SUPER_OVER')} disabled={useGlSelector(isBusy)} onPress={() => setDialog('battingTeam')} />
      <PanelButton isSecondary title={t('END_MATCH')} onPress={askForWinner} />

      <SelectModalComponent
        showModal={dialog === 'battingTeam'}
        headerTitle={t('SELECT_BATTING_TEAM')}
        data={teams}
        value={marked}
        disableFooter={false}
        onClickOk={start}
        onClickCancel={close}
        onClose={close}
        contentStyle={{ width: '70%' }}
      />
      <WinnerModal isOpen={dialog === 'winner'} marked={marked} onClose={close} onChoose={chooseWinner} />
    </>
  )
}
