import { dispatch } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ShowToast } from '#/ui/controls/ShowToast'
import type { ToastService } from '#/ui/kit/toast'

import { getUserDetailsThunk } from './accountThunks'
import { setSelectedPlayerId, setSelectedUserId } from './userProfileSlice'

interface ProfileRequest {
  id?: number | string
  /** Where an id that names nobody is told. */
  toast?: ToastService
  /** False opens the signed-in user's own profile. */
  includeUserId?: boolean
}

/** Loads a user's details and opens the profile with them. */
export async function userProfileNavigationHandler({ id, toast, includeUserId = true }: ProfileRequest) {
  if ((!id || id === '0') && toast) {
    ShowToast({ title: t('INVALID_USER_ID'), variant: 'Error', toast })
    return
  }
  dispatch(setSelectedUserId(id))
  const reply = await dispatch(getUserDetailsThunk({ userId: includeUserId ? Number(id) : undefined })).unwrap()
  if (!reply?.responseState) return
  dispatch(setSelectedPlayerId(reply.data.playerID))
  openScreen('UserProfileTabs', { makeUserDetailsApiCall: false })
}
