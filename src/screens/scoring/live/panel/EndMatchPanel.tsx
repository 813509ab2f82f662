import { useEffect, useState } from 'react'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getIsSuperOverClicked } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'

import { endMatch, endMatchWithWinner, reportEndOfMatch, type SetIsLoading } from './endMatch'
import { PanelButton } from './PanelButton'
import { WinnerModal } from './WinnerModal'

/** Ends the match. After a super over the scorer names the winner: the service can't tell him by the innings. */
export function EndMatchPanel({ setIsLoading }: { setIsLoading: SetIsLoading }) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const isSuperOver = useGlSelector(getIsSuperOverClicked)
  const [isAsking, setIsAsking] = useState(false)
  // It stands where the keys were: a second tap on the last one would end the match.
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsReady, 1000, true)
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
      <PanelButton title={t('END_MATCH')} disabled={!isReady} onPress={end} />
      <WinnerModal isOpen={isAsking} onClose={() => setIsAsking(false)} onChoose={endWithWinner} />
    </>
  )
}
