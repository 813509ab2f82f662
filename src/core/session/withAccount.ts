import { setSessionExpired } from './loginSlice'
import { getSkipLogin } from '../state/selectors'
import { dispatch, getState } from '../state/storeRef'

/** Runs an action that needs an account; a guest is asked to log in instead. */
export function withAccount(run: () => void) {
  if (getSkipLogin(getState())) dispatch(setSessionExpired(true))
  else run()
}
