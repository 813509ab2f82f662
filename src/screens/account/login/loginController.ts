import { loginWithUserNameThunk } from '#/api/accounts'
import { events, report } from '#/core/analytics'
import { setSessionExpired, setSkipLoginInStore } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { AUTH } from '#/core/strings'
import { t } from '#/i18n'
import { screenInFront } from '#/navigation/navigate'
import { toastRefusal } from '#/ui/controls/dialogs/told'

import { beginSession } from '../session'

export const reportLoginOpened = () => report(events.initLogin)
export const reportFailedLogin = () => report(events.loginUnsuccessful)

/** Signs the user in, or tells why not. Who has gone on to another screen, say to sign up, waits for it no more. */
export async function logIn(userName: string, password: string) {
  const isInFront = screenInFront()
  const refuse = toastRefusal(t('SIGN_IN'))
  const reply = await loginWithUserNameThunk({ userName, password })
  if (!isInFront()) return
  if (!reply?.responseState) {
    reportFailedLogin()
    return refuse(reply)
  }
  report({ ...events.loginSuccessful, userId: reply.data.userId }, reply.data.userId)
  beginSession(reply.data)
}

/** Lets the user look around as a guest, also after a restart. */
export function skipLogin() {
  report(events.initSkipLogin)
  dispatch(setSessionExpired(false))
  dispatch(setSkipLoginInStore(true))
  // In another tab of the browser somebody may have signed in: the device keeps him.
  if (!getStoredValueForKey(AUTH)) storeValueForKey('skipLogin', 'true')
}
