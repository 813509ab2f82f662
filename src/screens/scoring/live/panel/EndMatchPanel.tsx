import { useEffect, useState } from 'react'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getIsSuperOverClicked } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'

import { endMatch, endMatchWithWinner, reportEndOfMatch, type SetIsLoading } from './endMatch'
import { PanelButton } from './PanelButton'
import { WinnerModal } from './WinnerModal'

/** It appears where the keys were: a second tap on the winning six must not publish the match. */
const UNTOUCHABLE_FOR = 1000

/** Ends the match. After a super over the scorer names the winner: the service can't tell him by the innings. */
export function EndMatchPanel({ setIsLoading }: { setIsLoading: SetIsLoading }) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const isSuperOver = useGlSelector(getIsSuperOverClicked)
  const [isAsking, setIsAsking] = useState(false)
  const [isNew, setIsNew] = useState(true)
  useEffect(() => {
    const timer = setTimeout(setIsNew, UNTOUCHABLE_FOR, false)
    return () => clearTimeout(timer)
  }, [])

  const end = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.END_MATCH_ACTION)
    reportEndOfMatch()
    if (isSuperOver) setIsAsking(true)
    else void endMatch(session, setIsLoading)
  }
  const endWithWinner = (winner: number) => {
    addActionsBeforeBallSave(session, ACTION_LOGS.END_MATCH_WINNER(winner))
    endMatchWithWinner(session, winner, setIsLoading)
  }
  return (
    <>
      <PanelButton title={t('END_MATCH')} disabled={isNew} onPress={end} />
      <WinnerModal isOpen={isAsking} onClose={() => setIsAsking(false)} onChoose={endWithWinner} />
    </>
  )
}
