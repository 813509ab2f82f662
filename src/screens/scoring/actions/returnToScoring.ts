import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { closeScreen, openScreen } from '#/navigation/navigate'
import type { MatchSession } from '#/scoring/engine'

/**
 * Back to the match, which then shows what was changed. Who has asked for it and hasn't waited stays where he is by now:
 * `isInFront` tells.
 */
export function returnToScoring(isInFront = () => true) {
  if (isInFront()) closeScreen('Actions')
  triggerForceUpdateForCreateBall()
}

/** Opens a screen that returns to the match and not to the actions. */
export function openOverScoring(
  session: MatchSession,
  route: 'DL Interruptions' | 'add/remove players' | 'Add Impact Player' | 'Replace Wicket Keeper',
) {
  returnToScoring()
  openScreen(route, session.ids)
}
