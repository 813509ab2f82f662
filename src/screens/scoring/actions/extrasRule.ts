import { rcc, triggerForceUpdate } from '#/core/state/forceUpdate'
import { getGlState } from '#/core/state/gl'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  CountExtraBallsType,
  rememberActionsHandler,
  storeBluetoothActions,
  type ExtrasAsGoodBalls,
} from '#/scoring/engine'

import { returnToScoring } from './returnToScoring'

/** Which wides and no-balls fill the over. The keypad looks up what that means for the over being bowled. */

const { Wide, NoBall, Both } = CountExtraBallsType
const matchId = () => getGlState().liveScoring.selectedFixtureDetails.matchId

/** Another rule holds for the whole innings, until the scorer takes its last overs out again. */
export function countAsGoodBalls(extras: ExtrasAsGoodBalls) {
  addActionsBeforeBallSave(ACTION_LOGS.CLICKED_EXTRAS_TYPE(extras))
  storeBluetoothActions(matchId(), {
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
export function ignoreInLastOvers(kind: ExtraKind, overs: number) {
  const { option, plural } = lastOversOf[kind]
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_IGNORE_LAST_OVERS(plural, overs))
  void rememberActionsHandler({ matchId: matchId(), key: option, value: overs })
  returnToScoring()
}
