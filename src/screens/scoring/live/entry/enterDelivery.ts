import { threadSleep } from '#/core/format'
import { getGlState, glDispatch } from '#/core/state/gl'
import { PITCH_MAP_DIRECTIONS, WAGON_WHEEL_DIRECTIONS } from '#/core/strings'
import { backToScoring, navigationRef, openScreen } from '#/navigation/navigate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  CricketController,
  setShowBowlerRunup,
  type BallEntry,
  type BallType,
} from '#/scoring/engine'

/** Writes a delivery, with which the bowler's next run-up is due. */
export function recordDelivery(delivery: BallEntry) {
  glDispatch(setShowBowlerRunup(true))
  return new CricketController().createBall(delivery)
}

const entryScreens: (string | undefined)[] = ['WicketsScreenV1', PITCH_MAP_DIRECTIONS, WAGON_WHEEL_DIRECTIONS]

/** Long enough for the second half of a double press, which is not meant for the screen below. */
const doublePress = 200
/** In pair cricket a wicket takes two seconds, and must not seem to be missing. */
const wicketOfPair = 2500

let isFinishing = false

/**
 * Writes the delivery that a screen over the match has settled, and goes back to the match. Only the first way out of
 * such a screen counts: the next one would enter a second ball.
 */
export async function finishDelivery(delivery: BallEntry, log?: string) {
  if (isFinishing) return
  isFinishing = true
  if (log) addActionsBeforeBallSave(log)
  const recorded = recordDelivery(delivery)
  await threadSleep(doublePress)
  if (delivery.outMethod) await Promise.race([recorded, threadSleep(wicketOfPair)])
  isFinishing = false
  if (entryScreens.includes(navigationRef.getCurrentRoute()?.name)) backToScoring()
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
  if (!screen) return void recordDelivery(delivery)
  addActionsBeforeBallSave(openingLogs[screen])
  openScreen(screen, { data: delivery })
}
