import { Platform } from 'react-native'

import { rcc, triggerForceUpdate } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import type { GlState } from '#/core/state/glTypes'
import { storeValueForKey } from '#/core/storage'
import { t } from '#/i18n'
import {
  addActionsBeforeBallSave,
  clearBluetoothData,
  rememberActionsHandler,
  setShowBowlerRunup,
  type ActionsData,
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

export const scoringSwitches = ({ actions }: GlState): ScoringSwitch[] => [
  { label: t('PITCH_MAP'), option: 'enablePitchMap' },
  { label: t('DIRECTIONS'), option: 'enableDirections' },
  { label: t('ON_STRIKE_POPUP'), option: 'enableOnStrikePopup' },
  { label: t('CAPTURE_BALL_RUNUP'), option: 'enableCaptureBallRunup' },
  ...(Platform.OS === 'android'
    ? [{ label: scoreboardLabel(actions.actionsData), option: 'enableConnectToScoreboard' } as const]
    : []),
]

export function flip({ label, option }: ScoringSwitch, isOn: boolean) {
  const { matchId } = getGlState().liveScoring.selectedFixtureDetails
  if (option === 'enableConnectToScoreboard') switchScoreboard(isOn, matchId)
  else void rememberActionsHandler({ matchId, key: option, value: isOn })

  if (option === 'enableCaptureBallRunup') {
    glDispatch(setShowBowlerRunup(isOn))
    storeValueForKey('captureBallRunup', JSON.stringify(isOn))
  }
  addActionsBeforeBallSave(`Clicked on ${label} : ${isOn ? 'Enable' : 'Disable'}`)
  triggerForceUpdate([rcc.scoring.actionsScreen, rcc.scoringScreen])
}

/** Its switch stays off until a device is linked. */
function switchScoreboard(isOn: boolean, matchId?: number) {
  if (isOn) return void linkScoreboard()
  storeValueForKey('connectToScoreboard', JSON.stringify(false))
  clearBluetoothData(matchId)
}
