import { forgetSession, keepLoginDetails } from '#/core/session/loginRecord'
import { setSkipLoginInStore, setUserInStore, type LoginDetails } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { AUTH } from '#/core/strings'
import { SocketApis } from '#/screens/chat/SocketApis'
import { getNotificationsCountThunk } from '#/screens/social/notifications/notificationThunks'

import { logOutThunk, updateUserStatusThunk } from './accountThunks'

/** Keeps the session on the device and in the store; the app then takes the place of the login screens. */
export async function beginSession(user: LoginDetails) {
  storeValueForKey(AUTH, user.authToken)
  keepLoginDetails(user)
  dispatch(setUserInStore(user.authToken))
  storeValueForKey('skipLogin')
  dispatch(setSkipLoginInStore(false))
  await dispatch(getNotificationsCountThunk())
}

/** Ends the session on the device. The login screens then take the place of the app. */
export function endSession() {
  void SocketApis.unSubscribe()
  forgetSession()
}

/** Ends the session on the service, too. */
export async function handleSignOut() {
  await dispatch(updateUserStatusThunk())
  void dispatch(logOutThunk())
  storeValueForKey('clubId')
  endSession()
}
