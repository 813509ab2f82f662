/*
 * Asks for an e-mail address or a mobile number and has a one-time code sent there. sendCode makes
 * sure that one of them is filled in, sends the request and, once it has succeeded, opens
 * ChangePasswordScreen with both values, since the new password is later sent along with the one
 * that is used. The reply's own text appears as a toast.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useEffect, useState } from 'react'

import { sendOtpThunk } from '#/api/accounts'
import { events, report } from '#/core/analytics'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { PrimaryButton } from '#/ui/controls/buttons/PrimaryButton'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { FloatingInputWithOutEditIcon } from '#/ui/controls/inputs/FloatingInputWithOutEditIcon'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'

import { AccountPage } from '../AccountPage'
import { validateEmail } from './validateEmail'

/** Sends a one-time code to who has forgotten the password. */
export default function ForgotPasswordScreen() {
  const { t } = useTranslation()
  const { navigate, goBack, isFocused } = useNavigation<NavigationProp<AuthRoutes>>()
  const [email, setEmail] = useState('')
  const [mobileNumber, setMobileNumber] = useState('')
  // Set by a press on the send button, so an untouched form shows no error. The message is
  // attached to the mobile number but speaks for both fields.
  const [isInputMissing, setIsInputMissing] = useState(false)
  const { isBusy, run } = useBusy()

  useEffect(() => report(events.initForgotPwd), [])

  async function sendCode() {
    const isEmpty = !email && !mobileNumber
    // Set on each press, to false as well, so that a message from an earlier try goes away.
    setIsInputMissing(isEmpty)
    if (isEmpty) return
    const reply = await told(t('SEND_OTP'), sendOtpThunk({ email, mobileNumber }))
    // A request that failed ends here and leaves the form filled in for another try.
    if (!isDone(reply)) return
    // The user may have gone back during the request, and the code screen must not open over
    // another one. The toast comes either way, because the code has been sent.
    if (isFocused()) navigate('ChangePasswordScreen', { email, mobileNumber })
    ShowToast({ title: reply.data })
  }

  // The address is judged on each render: an empty one gives no error, while a started one shows
  // it until validateEmail accepts the text.
  return (
    <AccountPage title={t('CHANGE_PASSWORD')}>
      <Text variant="regularText12Black">{t('VALIDATE_YOUR_IDENTITY')}</Text>
      <FloatingInputWithOutEditIcon
        label={t('EMAIL')}
        value={email}
        onChange={(text) => {
          setEmail(text)
          // Typing in either field clears the message, as one of the two is enough.
          setIsInputMissing(false)
        }}
        onclickFocused={() => report(events.initForgotPwdEmail)}
        error={email && !validateEmail(email) ? t('ENATER_A_VALID_EMAIL_ADDRESS') : ''}
        keyboardType="email-address"
        autoCapitalize="none"
      />
      <Text variant="mediumText12Grey1" style={{ textAlign: 'center' }}>
        {t('OR')}
      </Text>
      <FloatingInputWithOutEditIcon
        label={t('MOBILE_NUMBER')}
        value={mobileNumber}
        onChange={(text) => {
          setMobileNumber(text)
          setIsInputMissing(false)
        }}
        onclickFocused={() => report(events.initForgotPwdPhone)}
        error={isInputMissing ? t('EMAIL_OR_MOBILE_NUMBER_REQUIRED') : ''}
        keyboardType="number-pad"
      />
      <CustomButton
        title={t('SEND_OTP')}
        onPress={() => run(sendCode)}
        loading={isBusy}
        pressableStyle={{ alignSelf: 'stretch', paddingVertical: 14 }}
      />
      <PrimaryButton
        title={t('BACK')}
        onPress={goBack}
        pressableStyle={{ alignSelf: 'center', paddingHorizontal: 24 }}
      />
    </AccountPage>
  )
}
