/*
 * Sets up the navigator for users without a login. The login screen is imported directly and is
 * there at once, while the others are given as import functions to `screenLater`. Whatever notice
 * that shows in place of a screen is wrapped with a back button, since the navigator hides its
 * headers.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'

import { LOGIN_SCREEN } from '#/core/strings'
import { useTranslation } from '#/i18n'
import { LoginScreen } from '#/screens/account/login/LoginScreen'
import { PrimaryButton } from '#/ui/controls/buttons/PrimaryButton'
import { Box } from '#/ui/kit/Box'

import { createPlainStackNavigator } from './plainStack'
import type { AuthRoutes } from './routes'
import { screenLater } from './screenLater'

const Stack = createPlainStackNavigator<AuthRoutes>()

/** These screens have no header, so the way back stands below what says that one hasn't come yet. */
function Awaited({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  // Finds the navigation from context, so this has to be drawn inside a navigator.
  const { goBack } = useNavigation()
  return (
    <Box pb={40} style={{ flex: 1, alignItems: 'center' }}>
      {children}
      <PrimaryButton title={t('BACK')} onPress={goBack} pressableStyle={{ paddingHorizontal: 24 }} />
    </Box>
  )
}

/**
 * Takes its parameter type from `screenLater`, so the two cannot drift apart.
 */
const accountScreen = (load: Parameters<typeof screenLater>[0]) =>
  screenLater(load, (notice) => <Awaited>{notice}</Awaited>)

/**
 * These are made once, at module level. Made inside `AuthStack`, they would be new component types
 * on each draw, and React would unmount the open screen and lose what was typed.
 */
const ForgotPasswordScreen = accountScreen(() => import('#/screens/account/login/ForgotPasswordScreen'))
const ChangePasswordScreen = accountScreen(() => import('#/screens/account/login/ChangePasswordScreen'))
const SignupWithMobileNumberScreen = accountScreen(
  () => import('#/screens/account/signUp/SignupWithMobileNumberScreen'),
)
const SignupWithEmailScreen = accountScreen(() => import('#/screens/account/signUp/SignupWithEmailScreen'))
const TellUsAboutYourselfScreen = accountScreen(() => import('#/screens/account/signUp/TellUsAboutYourselfScreen'))

/** The screens before there is a login. */
export const AuthStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={LOGIN_SCREEN} component={LoginScreen} />
    <Stack.Screen name="ForgotPasswordScreen" component={ForgotPasswordScreen} />
    <Stack.Screen name="ChangePasswordScreen" component={ChangePasswordScreen} />
    <Stack.Screen name="SignupWithMobileNumberScreen" component={SignupWithMobileNumberScreen} />
    <Stack.Screen name="SignupWithEmailScreen" component={SignupWithEmailScreen} />
    <Stack.Screen name="TellUsAboutYourselfScreen" component={TellUsAboutYourselfScreen} />
  </Stack.Navigator>
)
