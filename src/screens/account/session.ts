import { deleteUserAccountThunk, logOutThunk, updateUserStatusThunk } from '#/api/accounts'
import { withinPatience } from '#/core/format'
import { forgetSession, keepLogin } from '#/core/session/loginRecord'
import { setSkipLoginInStore, type LoginDetails } from '#/core/session/loginSlice'
import { whileSignedIn } from '#/core/session/whileSignedIn'
import { dispatch, getState } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { SOMETHING_WRONG } from '#/core/strings'
import { t } from '#/i18n'
import { SocketApis } from '#/screens/chat/SocketApis'
import { showRefusal } from '#/ui/controls/dialogs/told'

/** Keeps the session on the device and in the store; the app then takes the place of the login screens. */
export function beginSession(user: LoginDetails) {
  keepLogin(user)
  storeValueForKey('skipLogin')
  dispatch(setSkipLoginInStore(false))
}

/** Ends the session on the device. The login screens then take the place of the app. */
export function endSession() {
  void SocketApis.unSubscribe()
  forgetSession()
}

/** A line that holds requests may keep nobody signed in for long. */
const leaveSocialService = () => whileSignedIn(withinPatience(updateUserStatusThunk()))

/** Ends the session on the service, too. */
export async function handleSignOut() {
  await leaveSocialService()
  void logOutThunk()
  storeValueForKey('clubId')
  endSession()
}

/** Deletes the account of the signed-in user, and the session with it. A refusal opens the error modal unless `tell` shows it. */
export async function deleteAccount(tell?: (text: string) => void) {
  const refuse = showRefusal(t('DELETE_ACCOUNT'), tell)
  await leaveSocialService()
  const isExpired = () => getState().login.isSessionExpired
  let reply = await deleteUserAccountThunk()
  if (!reply && !isExpired()) {
    reply = await deleteUserAccountThunk()
    // The account had gone, and only the reply was lost: its session opens nothing any more.
    if (isExpired()) return endSession()
  }
  if (reply?.responseState) return endSession()
  // The message that comes with this code is not for people.
  refuse(reply?.errorCode === 'IPE500' ? { errorMessage: SOMETHING_WRONG } : reply)
}
