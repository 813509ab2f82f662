import { getUserDetailsThunk, getUserSocialDataThunk } from '#/api/people'
import { ask } from '#/core/answers/held'
import { setLoader } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/** Opens a user's profile once it is known that there is one. Until then nothing else can be pressed. */
export async function userProfileNavigationHandler({ id }: { id?: number | string }) {
  if (!id || id === '0') return ShowToast({ title: t('INVALID_USER_ID'), variant: 'Error' })
  dispatch(setLoader(true))
  // The page shows it at once, too.
  void ask(getUserSocialDataThunk, { playerId: id })
  const reply = await ask(getUserDetailsThunk, { userId: id })
  dispatch(setLoader(false))
  if (reply?.responseState) openScreen('UserProfileTabs', { userId: id })
  else toastRefusal(reply)
}
