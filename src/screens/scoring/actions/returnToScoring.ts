import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { closeScreen, openScreen } from '#/navigation/navigate'

/** Back to the match, which then shows what was changed. A scorer who hasn't waited for it stays where he is by now. */
export function returnToScoring() {
  closeScreen('Actions')
  triggerForceUpdateForCreateBall()
}

/** Opens a screen that returns to the match and not to the actions. */
export function openOverScoring(
  route: 'DL Interruptions' | 'add/remove players' | 'Add Impact Player' | 'Replace Wicket Keeper',
) {
  returnToScoring()
  openScreen(route)
}
