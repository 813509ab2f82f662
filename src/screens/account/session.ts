import { setLoginDetails, setSkipLoginInStore, setUserInStore } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS } from '#/core/strings'
import { SocketApis } from '#/screens/chat/SocketApis'

import { logOutThunk, updateUserStatusThunk } from './accountThunks'

/** Ends the session on the service and on the device. Without a login the app then shows the login screens. */
export async function handleSignOut() {
  await dispatch(updateUserStatusThunk())
  void dispatch(logOutThunk())
  void SocketApis.unSubscribe()
  dispatch(setLoginDetails(undefined))
  storeValueForKey(LOGIN_DETAILS)
  storeValueForKey(AUTH)
  storeValueForKey('clubId')
  storeValueForKey('skipLogin')
  dispatch(setUserInStore(''))
  dispatch(setSkipLoginInStore(false))
}
