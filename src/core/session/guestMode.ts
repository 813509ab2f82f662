import { setSessionExpired, setSkipLoginInStore, setUserInStore } from './loginSlice'
import { getSkipLogin } from '../state/selectors'
import { dispatch, getState } from '../state/storeRef'
import { storeValueForKey } from '../storage'
import { AUTH } from '../strings'

/** Runs an action that needs an account; a guest is asked to log in instead. */
export function withAccount(run: () => void) {
  if (getSkipLogin(getState())) dispatch(setSessionExpired(true))
  else run()
}

/** Ends the guest mode, now and for later starts; the app then shows its login screen. */
export function leaveGuestMode() {
  storeValueForKey(AUTH)
  storeValueForKey('skipLogin')
  dispatch(setUserInStore(''))
  dispatch(setSessionExpired(false))
  dispatch(setSkipLoginInStore(false))
}
