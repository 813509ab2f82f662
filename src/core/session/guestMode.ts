import { getSkipLogin } from '../state/selectors'
import { dispatch, getState } from '../state/storeRef'
import { setSessionExpired } from './loginSlice'

/** Runs an action that needs an account; a guest is asked to log in instead. */
export function withAccount(run: () => void) {
  if (getSkipLogin(getState())) dispatch(setSessionExpired(true))
  else run()
}
