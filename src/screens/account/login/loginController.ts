import { events, report } from '#/core/analytics'
import { setSessionExpired, setSkipLoginInStore } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

import { loginWithUserNameThunk } from '#/api/accounts'
import { beginSession } from '../session'

export const reportLoginOpened = () => report(events.initLogin)
export const reportFailedLogin = () => report(events.loginUnsuccessful)

/** Signs the user in, or tells why not. */
export async function logIn(userName: string, password: string) {
  const result = await dispatch(loginWithUserNameThunk({ userName, password }))
  const reply = loginWithUserNameThunk.fulfilled.match(result) ? result.payload : undefined
  if (!reply?.responseState) {
    reportFailedLogin()
    // The operation itself fails only where something cannot be encrypted.
    return toastRefusal('error' in result ? { errorMessage: result.error.message } : reply)
  }
  report({ ...events.loginSuccessful, userId: reply.data.userId }, reply.data.userId)
  await beginSession(reply.data)
}

/** Lets the user look around as a guest, also after a restart. */
export function skipLogin() {
  report(events.initSkipLogin)
  dispatch(setSessionExpired(false))
  dispatch(setSkipLoginInStore(true))
  storeValueForKey('skipLogin', 'true')
}
