import { events, report } from '#/core/analytics'
import { setSessionExpired, setSkipLoginInStore } from '#/core/session/loginSlice'
import { dispatch, getState } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { SOMETHING_WRONG } from '#/core/strings'

import { loginWithUserNameThunk } from '../accountThunks'
import { beginSession } from '../session'

export const reportLoginOpened = () => report(events.initLogin)
export const reportFailedLogin = () => report(events.loginUnsuccessful)

/** Signs the user in. The result is the message to show when it fails; there is none where a modal tells already. */
export async function logIn(userName: string, password: string): Promise<string | undefined> {
  const result = await dispatch(loginWithUserNameThunk({ userName, password }))
  const reply = loginWithUserNameThunk.fulfilled.match(result) ? result.payload : undefined
  if (!reply?.responseState) {
    reportFailedLogin()
    if (getState().error.isErrorModalOpen) return undefined
    return reply?.errorMessage || ('error' in result && result.error.message) || SOMETHING_WRONG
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
