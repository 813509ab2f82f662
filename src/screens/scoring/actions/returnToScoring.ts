import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { backToScoring, openScreen } from '#/navigation/navigate'

/** Back to the match, which then shows what was changed. */
export function returnToScoring() {
  backToScoring()
  triggerForceUpdateForCreateBall()
}

/** Opens a screen that returns to the match and not to the actions. */
export function openOverScoring(
  route: 'DL Interruptions' | 'add/remove players' | 'Add Impact Player' | 'Replace Wicket Keeper',
) {
  returnToScoring()
  openScreen(route)
}
