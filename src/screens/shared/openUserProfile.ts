import { getUserDetailsThunk, getUserSocialDataThunk } from '#/api/people'
import { ask } from '#/core/answers/held'
import { t } from '#/i18n'
import { openScreen, waitHere } from '#/navigation/navigate'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/told'

/** Opens a user's profile once it is known that there is one. Until then the screen that asks waits. */
export async function userProfileNavigationHandler({ id }: { id?: number | string }) {
  if (!id || id === '0') return ShowToast({ title: t('INVALID_USER_ID'), variant: 'Error' })
  // The page shows it at once, too.
  void ask(getUserSocialDataThunk, { playerId: id })
  const refuse = toastRefusal(t('VIEW_PROFILE'))
  const details = ask(getUserDetailsThunk, { userId: id })
  if (!(await waitHere(details))) return
  const reply = await details
  if (reply?.responseState) openScreen('UserProfileTabs', { userId: id })
  else refuse(reply)
}
