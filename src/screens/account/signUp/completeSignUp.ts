import { loginWithUserNameThunk, updateRegisteredUserThunk } from '#/api/accounts'
import { isSignInNeeded } from '#/core/rest/restClient'
import { t } from '#/i18n'
import { screenInFront } from '#/navigation/navigate'
import { toastRefusal } from '#/ui/controls/dialogs/told'

import { beginSession } from '../session'

export interface NewProfile {
  firstName: string
  lastName: string
  email: string
  password: string
}

interface SignUp {
  /** Allows the profile to be completed, for a while. */
  authToken: string
  /** What the user signed up with, and now signs in with. */
  userName: string
}

/** Completes the profile and signs the new user in. True when it is too late for that. */
export async function completeSignUp(profile: NewProfile, { authToken, userName }: SignUp) {
  const isStillWanted = screenInFront()
  const refuse = toastRefusal(t('SIGN_UP'))
  const saved = await updateRegisteredUserThunk({ ...profile, authToken })
  if (saved && !saved.responseState) {
    refuse(saved)
    return isSignInNeeded(saved)
  }
  // Should only the reply have been lost, the new user can sign in.
  const login = await loginWithUserNameThunk({ userName, password: profile.password })
  if (!login?.responseState) refuse(saved && login)
  else if (isStillWanted()) beginSession(login.data)
  return false
}
