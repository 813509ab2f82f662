import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { PITCH_MAP_DIRECTIONS, WAGON_WHEEL_DIRECTIONS } from '#/core/strings'
import { backToScoring, isScored, openDeliveries, openScreen } from '#/navigation/navigate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  type BallEntry,
  type BallType,
  type MatchSession,
} from '#/scoring/engine'

const recordDelivery = (session: MatchSession, delivery: BallEntry) => void session.engine.createBall(delivery)

/** Deliveries that are written: several screens may ask in turn for the way of one. */
const written = new WeakSet<BallEntry>()

/** Goes back to the match with a delivery that a screen above it has settled, and with the way of the ball. */
export function finishDelivery(
  session: MatchSession,
  delivery: BallEntry,
  way?: Pick<BallEntry, 'pitchMap' | 'direction'>,
) {
  backToScoring(session)
  written.add(delivery)
  recordDelivery(session, { ...delivery, ...way })
  triggerForceUpdateForCreateBall()
}

function finishWithoutWay(session: MatchSession, delivery: BallEntry) {
  if (written.has(delivery)) return
  written.add(delivery)
  recordDelivery(session, delivery)
}

/** A message that the scorer taps takes him away from all screens of the match. The ball was bowled all the same. */
export function finishIfTakenAway(session: MatchSession, delivery: BallEntry) {
  if (!isScored(session)) finishWithoutWay(session, delivery)
}

/** Nor does he lose it when he goes elsewhere from there, and opens the match anew. */
export const finishOpenDeliveries = (session: MatchSession) =>
  openDeliveries(session).forEach((delivery) => finishWithoutWay(session, delivery))

/** The first of the screens where the scorer shows the ball's way, if the match records that. */
export function captureScreen(session: MatchSession) {
  const { enablePitchMap, enableDirections } = session.actions.actionsData
  if (enablePitchMap) return PITCH_MAP_DIRECTIONS
  return enableDirections ? WAGON_WHEEL_DIRECTIONS : undefined
}

const uncaptured: BallType[] = ['Wide', 'Good Wide', 'Bye']

const openingLogs = {
  [PITCH_MAP_DIRECTIONS]: ACTION_LOGS.PITCHMAP_OPENED,
  [WAGON_WHEEL_DIRECTIONS]: ACTION_LOGS.WAGON_WHEEL_OPENED,
}

/** Takes what a key or chip stands for. Where the ball's way is to be captured, that screen writes the delivery. */
export function enterDelivery(session: MatchSession, delivery: BallEntry) {
  const screen = uncaptured.includes(delivery.ballType) ? undefined : captureScreen(session)
  if (!screen) return recordDelivery(session, delivery)
  addActionsBeforeBallSave(session, openingLogs[screen])
  openScreen(screen, { ...session.ids, data: delivery })
}
