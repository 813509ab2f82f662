import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useState } from 'react'

import { registerUserWithEmailThunk } from '#/api/accounts'
import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { FloatingInputWithOutEditIcon } from '#/ui/controls/inputs/FloatingInputWithOutEditIcon'

import { SignUpPage } from './SignUpPage'

export default function SignupWithEmailScreen() {
  const { t } = useTranslation()
  const { navigate, popTo } = useNavigation<NativeStackNavigationProp<AuthRoutes>>()
  const [email, setEmail] = useState('')
  const [error, setError] = useState('')

  const validate = (text = email) => {
    setError(text ? '' : 'Email is required')
    return Boolean(text)
  }
  return (
    <SignUpPage
      validate={validate}
      register={() => registerUserWithEmailThunk({ email })}
      onRegistered={(userId) =>
        navigate('ChangePasswordScreen', { type: 'signupWithEmail', userId, email, hideEmail: true })
      }
      otherWay={{
        text: t('CLICK_HERE_TO_REGISTER_USING_MOBILE_NUMBER'),
        onPress: () => popTo('SignupWithMobileNumberScreen'),
      }}
    >
      <FloatingInputWithOutEditIcon
        label={t('ENTER_EMAIL')}
        value={email}
        onChange={(text) => {
          setEmail(text)
          validate(text)
        }}
        error={error}
        keyboardType="email-address"
        autoCapitalize="none"
      />
    </SignUpPage>
  )
}
