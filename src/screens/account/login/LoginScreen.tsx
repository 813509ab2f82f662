/*
 * Shows the login form and leads from it to a session, the guest mode, a forgotten password or a
 * sign-up. The inputs and their messages live in local state; submit checks that both are filled
 * in and hands them to logIn, which begins the session or tells of a refusal. Nothing here waits
 * for the outcome or navigates after it.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { PrimaryButton } from '#/ui/controls/buttons/PrimaryButton'
import { FloatingInputWithOutEditIcon } from '#/ui/controls/inputs/FloatingInputWithOutEditIcon'
import { Pressable, thumbRoom } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'

import { AccountPage } from '../AccountPage'
import { Agreement } from '../Agreement'
import { PasswordField } from '../PasswordField'
import { TextLink } from '../TextLink'
import { logIn, reportFailedLogin, reportLoginOpened, skipLogin } from './loginController'

/**
 * Shared by the change handlers and submit, so that a field reads the same whichever of them finds
 * it empty.
 */
const USER_NAME_MISSING = 'User Name is required'
const PASSWORD_MISSING = 'Password is required'

export function LoginScreen() {
  const { t } = useTranslation()
  const { navigate } = useNavigation<NavigationProp<AuthRoutes>>()
  const [userName, setUserName] = useState('')
  const [password, setPassword] = useState('')
  // One message for each field; an empty string means that there is none.
  const [errors, setErrors] = useState({ userName: '', password: '' })
  const { isBusy, run } = useBusy()

  useEffect(reportLoginOpened, [])

  const changeUserName = (text: string) => {
    // The message follows the text: emptying the field brings it up and the first character
    // removes it. The other field's message is carried over.
    setErrors({ ...errors, userName: text ? '' : USER_NAME_MISSING })
    setUserName(text)
  }
  const changePassword = (text: string) => {
    setErrors({ ...errors, password: text ? '' : PASSWORD_MISSING })
    setPassword(text)
  }

  const submit = () => {
    if (!userName || !password) {
      // An incomplete form is reported as a failed login too, although no request is made.
      reportFailedLogin()
      // Adds one message at a time. With both fields empty the user name is marked; once it is
      // filled in, the next press marks the password.
      setErrors(userName ? { ...errors, password: PASSWORD_MISSING } : { ...errors, userName: USER_NAME_MISSING })
      return
    }
    setErrors({ userName: '', password: '' })
    // run ties the login to isBusy, which puts the button into its loading state.
    void run(() => logIn(userName, password))
  }

  // The button and the password field's submit key share submit, so both go through the same
  // checks.
  return (
    <AccountPage title={t('WELCOME_BACK')}>
      <FloatingInputWithOutEditIcon
        label={t('USER_NAME_PLACEHOLDER')}
        value={userName}
        onChange={changeUserName}
        error={errors.userName}
        keyboardType="email-address"
        autoCapitalize="none"
        isDefaultFocused
      />
      <PasswordField
        label={t('PASSWORD')}
        value={password}
        onChange={changePassword}
        error={errors.password}
        onSubmitEditing={submit}
      />
      <Pressable accessibilityRole="link" onPress={() => navigate('ForgotPasswordScreen')} style={styles.forgot}>
        <Text variant="mediumText12Primary">{t('FORGOT_PASSWORD')}</Text>
      </Pressable>

      <CustomButton title={t('LOGIN')} onPress={submit} loading={isBusy} pressableStyle={styles.button} />
      <Agreement style={styles.centred} />
      <PrimaryButton title={t('SKIP_LOGIN')} onPress={skipLogin} pressableStyle={styles.skip} />
      <Text variant="regularText12Black" style={styles.centred}>
        {`${t('DONT_HAVE_AN_ACCOUNT').trimEnd()} `}
        <TextLink text={t('SIGNUP')} onPress={() => navigate('SignupWithMobileNumberScreen')} />
      </Text>
    </AccountPage>
  )
}

const styles = StyleSheet.create({
  forgot: { alignSelf: 'flex-end', ...thumbRoom(15) },
  button: { alignSelf: 'stretch', paddingVertical: 14 },
  centred: { textAlign: 'center' },
  skip: { alignSelf: 'center', paddingHorizontal: 24 },
})
