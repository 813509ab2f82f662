/*
 * Takes a one-time code and, depending on the route's type, sets a new password or carries on a
 * sign-up. For a reset, code and password go to resetPassword; for a sign-up, the code goes out
 * with userId, and the token in the reply is passed on to TellUsAboutYourselfScreen. A countdown
 * decides when another code can be asked for.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'

import { submitRegistrationOTPV1Thunk } from '#/api/accounts'
import { events, report } from '#/core/analytics'
import { isDone } from '#/core/rest/judge'
import { LOGIN_SCREEN } from '#/core/strings'
import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { told } from '#/ui/controls/dialogs/told'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { AccountPage } from '../AccountPage'
import { CODE_LENGTH, OtpScreen } from '../OtpScreen'
import { PasswordField } from '../PasswordField'
import { TextLink } from '../TextLink'
import { resendCode, resetPassword } from './codeController'
import { useCountdownTimer } from './useCountdownTimer'

/** Takes the one-time code of a forgotten password, along with the new password, or of a sign-up. */
export default function ChangePasswordScreen() {
  const { t } = useTranslation()
  const { navigate, popTo, isFocused } = useNavigation<NativeStackNavigationProp<AuthRoutes>>()
  const { params } = useRoute<RouteProp<AuthRoutes, 'ChangePasswordScreen'>>()
  // Without a type the screen resets a password, which is how ForgotPasswordScreen opens it.
  const { email = '', mobileNumber = '', type = 'login', hideEmail } = params
  // Held in state because a resent code may come with another id than the route's.
  const [userId, setUserId] = useState(params.userId ?? 0)
  const [otp, setOtp] = useState('')
  const [newPassword, setNewPassword] = useState('')
  const { timer, showResendOtpButton, resetTimer } = useCountdownTimer()
  const { isBusy, run } = useBusy()
  const isReset = type === 'login'
  // The e-mail address wins when the route brings both.
  const emailOrMobile = email || mobileNumber

  useEffect(() => report(events.initForgotPwdOtp), [])

  async function changePassword() {
    // True means that the password was set but the sign-in did not follow, so the user goes to the
    // login screen. After a sign-in or a refusal the result is false and nothing moves here. The
    // focus is asked for after the wait, as the user may have left meanwhile.
    if ((await resetPassword({ otp, newPassword, emailOrMobile })) && isFocused()) popTo(LOGIN_SCREEN)
  }
  async function continueSignUp() {
    const reply = await told(t('SIGN_UP'), submitRegistrationOTPV1Thunk({ otp, userId }))
    if (!isDone(reply)) return
    if (isFocused()) {
      navigate('TellUsAboutYourselfScreen', { authToken: reply.data, hideEmail, userName: emailOrMobile })
    }
  }
  async function resend() {
    // The countdown restarts before the request goes out, and is set to 0 when nothing was sent,
    // so that only a sent code costs the user the wait.
    resetTimer()
    const sent = await resendCode(params)
    // Data of "512" makes the id 512. Text that is no number gives NaN, which is falsy like 0, and
    // the earlier id stays.
    if (sent) setUserId(Number(sent.data) || userId)
    else resetTimer(0)
  }

  // The main button needs all the characters of the code and, for a reset, a password too: five
  // characters leave it disabled.
  return (
    <AccountPage title={t(email ? 'VERIFY_YOUR_EMAIL' : 'VERIFY_YOUR_MOBILE_NUMBER')}>
      <Text variant="semiBoldText13Primary">{emailOrMobile}</Text>
      <Text variant="regularText12Black">{t(email ? 'OTP_HAS_BEEN_SENT_TO_EMAIL' : 'OTP_HAS_BEEN_SENT_TO_PHONE')}</Text>
      <OtpScreen otp={otp} setOtp={setOtp} />
      {!showResendOtpButton && (
        <Text variant="mediumText12Black" style={{ textAlign: 'right' }}>
          {`${timer} Sec`}
        </Text>
      )}
      {isReset && <PasswordField label={t('ENTER_NEW_PASSWORD')} value={newPassword} onChange={setNewPassword} />}
      <CustomButton
        title={t(isReset ? 'CHANGE_PASSWORD' : 'CONTINUE')}
        onPress={() => run(isReset ? changePassword : continueSignUp)}
        loading={isBusy}
        disabled={otp.length !== CODE_LENGTH || (isReset && !newPassword)}
        pressableStyle={{ alignSelf: 'stretch', paddingVertical: 14 }}
      />
      <Text variant="regularText12Black" style={{ textAlign: 'center' }}>
        {`${t('DIDNT_GET_OTP')} `}
        {showResendOtpButton ? (
          <TextLink text={t('RESEND')} onPress={resend} />
        ) : (
          <Text variant="mediumText12Black" color={newDesignColors.grey}>
            {t('RESEND')}
          </Text>
        )}
      </Text>
    </AccountPage>
  )
}
