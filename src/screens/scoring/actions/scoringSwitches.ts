import { Platform } from 'react-native'

import { rcc, triggerForceUpdate } from '#/core/state/forceUpdate'
import type { MatchState } from '#/core/state/glTypes'
import { storeValueForKey } from '#/core/storage'
import { t } from '#/i18n'
import {
  addActionsBeforeBallSave,
  clearBluetoothData,
  storeBluetoothActions,
  type ActionsData,
  type MatchSession,
} from '#/scoring/engine'

import { linkScoreboard } from './scoreboardLink'

type Option = 'enablePitchMap' | 'enableDirections' | 'enableOnStrikePopup' | 'enableCaptureBallRunup'

interface ScoringSwitch {
  label: string
  option: Option | 'enableConnectToScoreboard'
}

function scoreboardLabel({ isDeviceConnected, blutoothDeviceName }: ActionsData) {
  if (!isDeviceConnected || !blutoothDeviceName) return t('CONNECT_TO_SCOREBOARD')
  return `${t('CONNECTED_TO_SCOREBOARD')} (${blutoothDeviceName})`
}

export const scoringSwitches = ({ actions }: MatchState): ScoringSwitch[] => [
  { label: t('PITCH_MAP'), option: 'enablePitchMap' },
  { label: t('DIRECTIONS'), option: 'enableDirections' },
  { label: t('ON_STRIKE_POPUP'), option: 'enableOnStrikePopup' },
  { label: t('CAPTURE_BALL_RUNUP'), option: 'enableCaptureBallRunup' },
  ...(Platform.OS === 'android'
    ? [{ label: scoreboardLabel(actions.actionsData), option: 'enableConnectToScoreboard' } as const]
    : []),
]

export function flip(session: MatchSession, { label, option }: ScoringSwitch, isOn: boolean) {
  if (option === 'enableConnectToScoreboard') switchScoreboard(session, isOn)
  else storeBluetoothActions(session, { [option]: isOn })

  if (option === 'enableCaptureBallRunup') storeValueForKey('captureBallRunup', JSON.stringify(isOn))
  addActionsBeforeBallSave(session, `Clicked on ${label} : ${isOn ? 'Enable' : 'Disable'}`)
  triggerForceUpdate([rcc.scoring.actionsScreen, rcc.scoringScreen])
}

/** Its switch stays off until a device is linked. */
function switchScoreboard(session: MatchSession, isOn: boolean) {
  if (isOn) return void linkScoreboard(session)
  storeValueForKey('connectToScoreboard', JSON.stringify(false))
  clearBluetoothData(session)
}
