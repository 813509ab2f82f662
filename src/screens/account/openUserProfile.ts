import { getUserDetailsThunk, getUserSocialDataThunk } from '#/api/people'
import { ask } from '#/core/answers/held'
import { t } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'
import type { ToastService } from '#/ui/kit/toast'

interface ProfileRequest {
  id?: number | string
  toast?: ToastService
}

/** Opens a user's profile once it is known that there is one. */
export async function userProfileNavigationHandler({ id, toast }: ProfileRequest) {
  if (!id || id === '0') {
    ShowToast({ title: t('INVALID_USER_ID'), variant: 'Error', toast })
    return
  }
  // The page shows it at once, too.
  void ask(getUserSocialDataThunk, { playerId: id })
  const reply = await ask(getUserDetailsThunk, { userId: id })
  if (reply?.responseState) openScreen('UserProfileTabs', { userId: id })
  else toastRefusal(reply)
}
