import {
  changePasswordThunk,
  loginWithUserNameThunk,
  registerUserWithEmailThunk,
  registerUserWithPhoneV1Thunk,
  sendOtpThunk,
} from '#/api/accounts'
import { events, report } from '#/core/analytics'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { isDone } from '#/core/rest/judge'
import { t } from '#/i18n'
import { screenInFront } from '#/navigation/navigate'
import type { AuthRoutes } from '#/navigation/routes'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal, toldInModal } from '#/ui/controls/dialogs/told'

import { beginSession } from '../session'

/** What a code was sent for, and where to. */
type CodeReceiver = AuthRoutes['ChangePasswordScreen']

interface NewPassword {
  otp: string
  newPassword: string
  emailOrMobile: string
}

/** Sets a new password and signs in with it. True when only the password could be set. */
export async function resetPassword({ otp, newPassword, emailOrMobile }: NewPassword) {
  const isStillWanted = screenInFront()
  const refuse = toastRefusal(t('CHANGE_PASSWORD'))
  const reply = await changePasswordThunk({ otp, newPassword, emailOrMobile })
  const isRefused = reply && !reply.responseState
  const login = isRefused ? undefined : await loginWithUserNameThunk({ userName: emailOrMobile, password: newPassword })
  // Without a reply the login tells whether the new password holds.
  if (!(reply ?? login)?.responseState) {
    refuse(reply)
    return false
  }
  ShowToast({ title: t('PASSWORD_RESET_SUCCESSFUL') })
  if (!login?.responseState) return true
  if (!isStillWanted()) return false

  report({ ...events.forgotPwdComplete, userId: login.data.userId }, login.data.userId)
  beginSession(login.data)
  return false
}

const askForCode = ({
  type,
  email = '',
  mobileNumber = '',
  countryCode = '',
}: CodeReceiver): Promise<ResponseEnvelope<string | number> | undefined> => {
  if (type === 'signupWithEmail') return registerUserWithEmailThunk({ email })
  if (type === 'signupWithMobileNumber') {
    return registerUserWithPhoneV1Thunk({ phoneNumber: mobileNumber, countryCode })
  }
  return sendOtpThunk({ email, mobileNumber })
}

/** Sends another code. The reply may tell the id of the sign-up that it belongs to; there is none when nothing was sent. */
export async function resendCode(receiver: CodeReceiver) {
  const reply = await toldInModal(t('SEND_OTP'), askForCode(receiver))
  return isDone(reply) ? reply : undefined
}
