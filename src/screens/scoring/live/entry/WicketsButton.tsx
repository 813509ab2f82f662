/*
 * Draws the keypad key that logs the press and then opens the wicket screen with the session's
 * ids; it is disabled while a request of the engine is under way.
 */
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'

import { isBusy } from '../isBusy'
import { Key } from './Key'

function openWickets(session: MatchSession) {
  addActionsBeforeBallSave(session, ACTION_LOGS.OPEN_WICKET_SCREEN)
  openScreen('WicketsScreenV1', session.ids)
}

export function WicketsButton() {
  const session = useMatchSession()
  return <Key label="Wicket" kind="wicket" disabled={useGlSelector(isBusy)} onPress={() => openWickets(session)} />
}
