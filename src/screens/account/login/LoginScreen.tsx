import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native'

import { openLink } from '#/core/deviceActions'
import { PRIVACY_POLICY_URL, TERMS_AND_CONDITIONS } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { CustomButton } from '#/ui/controls/CustomButton'
import { FloatingInputWithOutEditIcon } from '#/ui/controls/FloatingInputWithOutEditIcon'
import { PrimaryButton } from '#/ui/controls/PrimaryButton'
import { Logo } from '#/ui/controls/Logo'
import { ShowToast } from '#/ui/controls/ShowToast'
import { Box, HStack, Pressable, VStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { useToast } from '#/ui/kit/toast'
import { newDesignColors } from '#/ui/theme/palettes'

import { logIn, reportFailedLogin, reportLoginOpened, skipLogin } from './loginController'

const USER_NAME_MISSING = 'User Name is required'
const PASSWORD_MISSING = 'Password is required'

export function LoginScreen() {
  const { t } = useTranslation()
  const toast = useToast()
  const { navigate } = useNavigation<NavigationProp<AuthRoutes>>()
  const [userName, setUserName] = useState('')
  const [password, setPassword] = useState('')
  const [isPasswordShown, setIsPasswordShown] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [errors, setErrors] = useState({ userName: '', password: '' })

  useEffect(reportLoginOpened, [])

  const changeUserName = (text: string) => {
    setErrors({ ...errors, userName: text ? '' : USER_NAME_MISSING })
    setUserName(text)
  }
  const changePassword = (text: string) => {
    setErrors({ ...errors, password: text ? '' : PASSWORD_MISSING })
    setPassword(text)
  }

  const submit = async () => {
    if (isBusy) return
    if (!userName || !password) {
      reportFailedLogin()
      setErrors(userName ? { ...errors, password: PASSWORD_MISSING } : { ...errors, userName: USER_NAME_MISSING })
      return
    }
    setErrors({ userName: '', password: '' })
    setIsBusy(true)
    try {
      const failure = await logIn(userName, password)
      if (failure) ShowToast({ title: failure, variant: 'Error', toast })
    } finally {
      setIsBusy(false)
    }
  }

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Box style={styles.logo}>
          <Logo size={96} />
        </Box>
        <Text variant="semiBoldText22Black">{t('WELCOME_BACK')}</Text>

        <FloatingInputWithOutEditIcon
          label={t('USER_NAME_PLACEHOLDER')}
          value={userName}
          onChange={changeUserName}
          error={errors.userName}
          keyboardType="email-address"
          autoCapitalize="none"
          isDefaultFocused
        />
        <HStack>
          <FloatingInputWithOutEditIcon
            label={t('PASSWORD')}
            value={password}
            onChange={changePassword}
            error={errors.password}
            type={isPasswordShown ? 'text' : 'password'}
            autoCapitalize="none"
            onSubmitEditing={submit}
            contentStyle={styles.password}
          />
          <Pressable
            accessibilityLabel={isPasswordShown ? 'Hide password' : 'Show password'}
            onPress={() => setIsPasswordShown(!isPasswordShown)}
            style={styles.eye}
          >
            <Icon name={isPasswordShown ? 'hide' : 'show'} size={22} color={newDesignColors.primaryColor} />
          </Pressable>
        </HStack>
        <Pressable accessibilityRole="link" onPress={() => navigate('ForgotPasswordScreen')} style={styles.forgot}>
          <Text variant="mediumText12Primary">{t('FORGOT_PASSWORD')}</Text>
        </Pressable>

        <CustomButton title={t('LOGIN')} onPress={submit} loading={isBusy} pressableStyle={styles.button} />

        <Text variant="regularText12Black" style={styles.agreement}>
          {`${t('BY_CONTINUING_YOU_AGREE_TO_ORVELLO')} `}
          <Text variant="mediumText12Primary" accessibilityRole="link" onPress={() => openLink(TERMS_AND_CONDITIONS)}>
            {t('TERMS_OF_SERVICES')}
          </Text>
          {` ${t('AND')} `}
          <Text variant="mediumText12Primary" accessibilityRole="link" onPress={() => openLink(PRIVACY_POLICY_URL)}>
            {t('PRIVACY_POLICY')}
          </Text>
        </Text>

        <PrimaryButton title={t('SKIP_LOGIN')} onPress={skipLogin} pressableStyle={styles.skip} />

        <VStack style={styles.signUp}>
          <Text variant="regularText12Black">
            {`${t('DONT_HAVE_AN_ACCOUNT').trimEnd()} `}
            <Text
              variant="mediumText12Primary"
              accessibilityRole="link"
              onPress={() => navigate('SignupWithMobileNumberScreen')}
            >
              {t('SIGNUP')}
            </Text>
          </Text>
        </VStack>
      </ScrollView>
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: newDesignColors.white },
  content: { flexGrow: 1, justifyContent: 'center', gap: 18, padding: 24 },
  logo: { alignItems: 'center' },
  password: { flex: 1 },
  eye: { position: 'absolute', right: 8, top: 8, padding: 12 },
  forgot: { alignSelf: 'flex-end' },
  button: { alignSelf: 'stretch', paddingVertical: 14 },
  agreement: { textAlign: 'center', lineHeight: 18 },
  skip: { alignSelf: 'center', paddingHorizontal: 24 },
  signUp: { alignItems: 'center' },
})
