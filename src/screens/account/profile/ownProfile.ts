/*
 * Sends changes of the user's own profile and, once they are accepted, carries them into the held
 * answers and the login record. Both exported functions wait for the reply, update the local
 * copies, and only then close the screen and show a toast, so the screen beneath already has the
 * new values.
 */
import { sessionEnded, updateEmailThunk, updateMobileThunk } from '#/api/accounts'
import { getUserDetailsThunk, updateUserProfileThunk, type UserDetails } from '#/api/people'
import { changeAnswer } from '#/core/answers/held'
import { isDone } from '#/core/rest/judge'
import { authToken } from '#/core/rest/requestUrl'
import { changeLoginDetails } from '#/core/session/loginRecord'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { PROFILE_DETAILS_UPDATED } from '#/core/strings'
import { t } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal, told } from '#/ui/controls/dialogs/told'

import { profileChanges, type ProfileValues } from './profileForm'

/** Shows a change wherever the user's own details are held, until they are loaded again. */
function changeOwnDetails(changes: Partial<UserDetails>) {
  const userId = getOwnUserId(getState())
  // The own details can be held twice, asked for without an id or with the own one, as when the
  // user opens their own profile.
  for (const own of [{}, { userId }]) {
    changeAnswer(getUserDetailsThunk, own, (details) => ({ ...details, ...changes }))
  }
}

export async function saveProfile(values: ProfileValues, close: () => void) {
  // The same values in two forms: a birthday on 25 December 1990 is sent as 12-25-1990 but held as
  // 25/12/1990, the form that profileValues can read again.
  const shown = profileChanges(values, 'DD/MM/YYYY')
  const change = updateUserProfileThunk({
    data: profileChanges(values),
    shown: { ...shown, dateOfBirth: shown.dateOfBirth ?? undefined },
  })
  // After a refusal the form stays open and nothing held is touched.
  if (!isDone(await told(t('EDIT_PROFILE'), change))) return
  const { dateOfBirth, ...saved } = shown
  changeOwnDetails({ ...saved, dateOfBirth: dateOfBirth ?? undefined })
  changeLoginDetails({ fName: values.firstName, lName: values.lastName })
  close()
  ShowToast({ title: PROFILE_DETAILS_UPDATED })
}

/** Changes the e-mail address or the phone number that the code was sent to. The session goes on with a new token. */
export async function validateOtp(otp: string, receiver: RootRoutes['ProfileOtpScreen'], close: () => void) {
  const { type, email = '', mobileNumber = '', countryCode = '' } = receiver
  const isEmail = type === 'email'
  const changes = isEmail ? { email } : { phone: mobileNumber }
  const refuse = toastRefusal(t(isEmail ? 'EDIT_EMAIL' : 'EDIT_PHONE_NUMBER'))
  const reply = await (isEmail
    ? updateEmailThunk({ otp, email })
    : updateMobileThunk({ otp, mobileNumber, countryCode }))
  // Nothing is shown or closed here when the session has ended.
  if (reply === sessionEnded) return
  const title = t(isEmail ? 'EMAIL_UPDATED_SUCCESSFULLY' : 'MOBILE_NUMBER_UPDATED_SUCCESSFULLY')
  if (!reply && getState().login.isSessionExpired) {
    // The change has ended the session, and only the reply with the next one was lost.
    close()
    return ShowToast({ title })
  }
  // The screen stays open, so another code can be entered.
  if (!reply?.responseState) return refuse(reply)

  // A reply without a token keeps the current one. Writing undefined instead would lose the token
  // of a session that goes on.
  changeLoginDetails({
    authToken: (reply.data as string | undefined) || authToken(),
    ...(isEmail ? { email } : { phone: mobileNumber, countryCode }),
  })
  changeOwnDetails(changes)
  close()
  ShowToast({ title })
}
