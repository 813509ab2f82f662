import { useGlSelector } from '#/core/state/gl'
import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'

import { isBusy } from '../isBusy'
import { Key } from './Key'

function openWickets() {
  addActionsBeforeBallSave(ACTION_LOGS.OPEN_WICKET_SCREEN)
  openScreen('WicketsScreenV1')
}

export const WicketsButton = () => (
  <Key label="Wicket" kind="wicket" disabled={useGlSelector(isBusy)} onPress={openWickets} />
)
