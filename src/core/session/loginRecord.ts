import { forgetGlLeagues } from '../state/gl'
import { dispatch, getState } from '../state/storeRef'
import { storeValueForKey } from '../storage'
import { AUTH, LOGIN_DETAILS } from '../strings'
import { endSessionInStore, setLoginDetails, type LoginDetails } from './loginSlice'

/** Keeps who is signed in, for the app that runs and for its next start. */
export function keepLoginDetails(user: LoginDetails) {
  dispatch(setLoginDetails(user))
  storeValueForKey(LOGIN_DETAILS, JSON.stringify(user))
}

/** Changes parts of the signed-in user's record. */
export function changeLoginDetails(changes: Partial<LoginDetails>) {
  const user = getState().login.loginDetails
  if (!user) return
  const names = Object.keys(changes) as (keyof LoginDetails)[]
  if (names.some((name) => changes[name] !== user[name])) keepLoginDetails({ ...user, ...changes })
}

/** Forgets the session, and whatever was loaded in it. The app then shows its login screen, also after a restart. */
export function forgetSession() {
  for (const key of [LOGIN_DETAILS, AUTH, 'skipLogin']) storeValueForKey(key)
  dispatch(endSessionInStore())
  forgetGlLeagues()
}
