import { customEvent, events, type AnalyticsPayload } from '#/core/analytics'
import {
  setLoginDetails,
  setSessionExpired,
  setSkipLoginInStore,
  setUserInStore,
  type LoginDetails,
} from '#/core/session/loginSlice'
import { dispatch, getState } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS, SOMETHING_WRONG } from '#/core/strings'
import { getNotificationsCountThunk } from '#/screens/social/notifications/notificationThunks'

import { loginWithUserNameThunk } from '../accountThunks'

const send = (payload: AnalyticsPayload, user_id?: number) =>
  void customEvent({ event: payload.event_name, payload, user_id })

export const reportLoginOpened = () => send(events.initLogin)
export const reportFailedLogin = () => send(events.loginUnsuccessful)

/** Keeps the session on the device and in the store; the app then takes the place of the login screens. */
export async function beginSession(user: LoginDetails) {
  storeValueForKey(AUTH, user.authToken)
  dispatch(setLoginDetails(user))
  storeValueForKey(LOGIN_DETAILS, JSON.stringify(user))
  dispatch(setUserInStore(user.authToken))
  storeValueForKey('skipLogin')
  dispatch(setSkipLoginInStore(false))
  await dispatch(getNotificationsCountThunk())
}

/** Signs the user in. The result is the message to show when it fails; there is none where a modal tells already. */
export async function logIn(userName: string, password: string): Promise<string | undefined> {
  const result = await dispatch(loginWithUserNameThunk({ userName, password }))
  const reply = loginWithUserNameThunk.fulfilled.match(result) ? result.payload : undefined
  if (!reply?.responseState) {
    reportFailedLogin()
    if (getState().error.isErrorModalOpen) return undefined
    return reply?.errorMessage || ('error' in result && result.error.message) || SOMETHING_WRONG
  }
  send({ ...events.loginSuccessful, userId: reply.data.userId }, reply.data.userId)
  await beginSession(reply.data)
}

/** Lets the user look around as a guest, also after a restart. */
export function skipLogin() {
  send(events.initSkipLogin)
  dispatch(setSessionExpired(false))
  dispatch(setSkipLoginInStore(true))
  storeValueForKey('skipLogin', 'true')
}
