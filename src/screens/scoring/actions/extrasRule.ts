import { rcc, triggerForceUpdate } from '#/core/state/forceUpdate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  CountExtraBallsType,
  storeBluetoothActions,
  type ExtrasAsGoodBalls,
  type MatchSession,
} from '#/scoring/engine'

import { returnToScoring } from './returnToScoring'

/** Which wides and no-balls fill the over. The keypad looks up what that means for the over being bowled. */

const { Wide, NoBall, Both } = CountExtraBallsType

/** Another rule holds for the whole innings, until the scorer takes its last overs out again. */
export function countAsGoodBalls(session: MatchSession, extras: ExtrasAsGoodBalls) {
  addActionsBeforeBallSave(session, ACTION_LOGS.CLICKED_EXTRAS_TYPE(extras))
  storeBluetoothActions(session, {
    ignoreExtrasGoodBallType: extras,
    wideAsGoodBall: extras === Wide || extras === Both,
    noBallAsGoodBall: extras === NoBall || extras === Both,
    ignoreWidesLastOvers: undefined,
    ignoreNoBallsLastOvers: undefined,
  })
  triggerForceUpdate([rcc.scoring.actionsScreen, rcc.scoringScreen])
}

/** The two kinds of extras, as the options and the action log name them. */
export const lastOversOf = {
  Wide: { option: 'ignoreWidesLastOvers', plural: 'Wides' },
  'No-ball': { option: 'ignoreNoBallsLastOvers', plural: 'NoBalls' },
} as const
export type ExtraKind = keyof typeof lastOversOf

/** In so many last overs extras of this kind fill the over no longer. */
export function ignoreInLastOvers(session: MatchSession, kind: ExtraKind, overs: number) {
  const { option, plural } = lastOversOf[kind]
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_IGNORE_LAST_OVERS(plural, overs))
  storeBluetoothActions(session, { [option]: overs })
  returnToScoring()
}
