import { createPlainStackNavigator } from './plainStack'

import { LOGIN_SCREEN } from '#/core/strings'
import { LoginScreen } from '#/screens/account/login/LoginScreen'

import type { AuthRoutes } from './routes'
import { screenLater } from './screenLater'

const Stack = createPlainStackNavigator<AuthRoutes>()

const ForgotPasswordScreen = screenLater(() => import('#/screens/account/login/ForgotPasswordScreen'))
const ChangePasswordScreen = screenLater(() => import('#/screens/account/login/ChangePasswordScreen'))
const SignupWithMobileNumberScreen = screenLater(() => import('#/screens/account/signUp/SignupWithMobileNumberScreen'))
const SignupWithEmailScreen = screenLater(() => import('#/screens/account/signUp/SignupWithEmailScreen'))
const TellUsAboutYourselfScreen = screenLater(() => import('#/screens/account/signUp/TellUsAboutYourselfScreen'))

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
