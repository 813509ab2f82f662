import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import { PITCH_MAP_DIRECTIONS, WAGON_WHEEL_DIRECTIONS } from '#/core/strings'
import { backToScoring, openScreen } from '#/navigation/navigate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  CricketController,
  setShowBowlerRunup,
  type BallEntry,
  type BallType,
} from '#/scoring/engine'

/** Writes a delivery, with which the bowler's next run-up is due. */
function recordDelivery(delivery: BallEntry) {
  glDispatch(setShowBowlerRunup(true))
  void new CricketController().createBall(delivery)
}

/** Goes back to the match with a delivery that a screen above it has settled. */
export function finishDelivery(delivery: BallEntry) {
  backToScoring()
  recordDelivery(delivery)
  triggerForceUpdateForCreateBall()
}

/** The first of the screens where the scorer shows the ball's way, if the match records that. */
export function captureScreen() {
  const { enablePitchMap, enableDirections } = getGlState().actions.actionsData
  if (enablePitchMap) return PITCH_MAP_DIRECTIONS
  return enableDirections ? WAGON_WHEEL_DIRECTIONS : undefined
}

const uncaptured: BallType[] = ['Wide', 'Good Wide', 'Bye']

const openingLogs = {
  [PITCH_MAP_DIRECTIONS]: ACTION_LOGS.PITCHMAP_OPENED,
  [WAGON_WHEEL_DIRECTIONS]: ACTION_LOGS.WAGON_WHEEL_OPENED,
}

/** Takes what a key or chip stands for. Where the ball's way is to be captured, that screen writes the delivery. */
export function enterDelivery(delivery: BallEntry) {
  const screen = uncaptured.includes(delivery.ballType) ? undefined : captureScreen()
  if (!screen) return recordDelivery(delivery)
  addActionsBeforeBallSave(openingLogs[screen])
  openScreen(screen, { data: delivery })
}
