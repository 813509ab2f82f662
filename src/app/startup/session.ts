import { getUserDetailsThunk, type UserDetails } from '#/api/people'
import { ask } from '#/core/answers/held'
import { authToken } from '#/core/rest/requestUrl'
import { keepLogin } from '#/core/session/loginRecord'
import {
  setLoginDetails,
  setSessionExpired,
  setSkipLoginInStore,
  setUserInStore,
  type LoginDetails,
} from '#/core/session/loginSlice'
import { SHARED_PREFS_FETCH_FLAG } from '#/core/settings'
import { dispatch } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS } from '#/core/strings'
import { getLegacyAuthToken } from '#/platform/previousApp'

/** The record of a signed-in user, made from what the service tells of them. */
export const transformToLoginDetails = (user?: Partial<UserDetails>): LoginDetails => ({
  academyClubId: 0,
  authToken: '',
  countryCode: '',
  currentPlayer: null,
  email: user?.email || '',
  fName: user?.firstName || '',
  isGlobalUser: 0,
  isStreamingAllowed: 0,
  lName: user?.lastName || '',
  mergePlayers: null,
  phone: user?.phone || '',
  playerId: user?.playerID || 0,
  profileImage: user?.profileImagePath || '',
  userId: user?.userId || 0,
  userName: user?.email || '',
  userTypeMap: null,
})

/** Puts the session that the device kept into the store. */
export function fetchStoredValues() {
  try {
    const loginDetails = getStoredValueForKey<LoginDetails>(LOGIN_DETAILS) || undefined
    dispatch(setSkipLoginInStore(getStoredValueForKey<boolean>('skipLogin')))
    dispatch(setLoginDetails(loginDetails))
    dispatch(setUserInStore(getStoredValueForKey(AUTH)))
    dispatch(setSessionExpired(false))
  } catch (error) {
    console.log('Error fetching stored values:', error)
  }
}

/** Asks who a taken-over token belongs to. Without an answer nothing is kept, and the next start asks again. */
async function fetchTakenOverUser() {
  const reply = await ask(getUserDetailsThunk, {})
  if (!reply?.responseState || !reply.data) return
  keepLogin({ ...transformToLoginDetails(reply.data), authToken: authToken() })
}

/** Finds the session to start with. It gives a promise only where there is something to wait for. */
export function checkAndFetchData() {
  const token = getStoredValueForKey(AUTH)
  // The login of the app's previous generation is taken over once.
  const previousToken = !token && !getStoredValueForKey(SHARED_PREFS_FETCH_FLAG) && getLegacyAuthToken()
  if (previousToken) {
    storeValueForKey(SHARED_PREFS_FETCH_FLAG, 'true')
    storeValueForKey(AUTH, previousToken)
    dispatch(setUserInStore(previousToken))
    return fetchTakenOverUser()
  }
  fetchStoredValues()
  if (token && !getStoredValueForKey(LOGIN_DETAILS)) void fetchTakenOverUser()
}
