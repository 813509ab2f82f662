import { forgetGlLeagues } from '../state/gl'
import { dispatch, getState } from '../state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '../storage'
import { AUTH, LOGIN_DETAILS } from '../strings'
import { endSessionInStore, setLoginDetails, setUserInStore, type LoginDetails } from './loginSlice'

function keepOnDevice(user: LoginDetails) {
  storeValueForKey(AUTH, user.authToken)
  storeValueForKey(LOGIN_DETAILS, JSON.stringify(user))
}

function keepInStore(user: LoginDetails) {
  dispatch(setLoginDetails(user))
  dispatch(setUserInStore(user.authToken))
}

/** Keeps who has signed in, for the app that runs and for its next start. */
export function keepLogin(user: LoginDetails) {
  keepOnDevice(user)
  keepInStore(user)
}

/** In another tab of the browser somebody may have signed in since, be it the same user: what the device keeps is of that session. */
const isOnDevice = () => (getStoredValueForKey(AUTH) || '') === (getState().login.user || '')

/** Changes parts of the signed-in user's record. A new token goes on with the same login. */
export function changeLoginDetails(changes: Partial<LoginDetails>) {
  const { loginDetails, user: authToken = '' } = getState().login
  if (!loginDetails) return
  const names = Object.keys(changes) as (keyof LoginDetails)[]
  if (names.every((name) => changes[name] === loginDetails[name])) return
  const user = { ...loginDetails, authToken, ...changes }
  if (isOnDevice()) keepOnDevice(user)
  keepInStore(user)
}

/** Forgets the session, and whatever was loaded in it. The app then shows its login screen, also after a restart. */
export function forgetSession() {
  if (isOnDevice()) for (const key of [LOGIN_DETAILS, AUTH, 'skipLogin']) storeValueForKey(key)
  dispatch(endSessionInStore())
  forgetGlLeagues()
}
