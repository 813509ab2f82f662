import { createPlainStackNavigator } from './plainStack'

import { LOGIN_SCREEN } from '#/core/strings'
import { LoginScreen } from '#/screens/account/login/LoginScreen'

import type { AuthRoutes } from './routes'
import { StubScreen } from './StubScreen'

const Stack = createPlainStackNavigator<AuthRoutes>()

/** The screens before there is a login. */
export const AuthStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={LOGIN_SCREEN} component={LoginScreen} />
    <Stack.Screen name="ForgotPasswordScreen" component={StubScreen} />
    <Stack.Screen name="ChangePasswordScreen" component={StubScreen} />
    <Stack.Screen name="SignupWithMobileNumberScreen" component={StubScreen} />
    <Stack.Screen name="SignupWithEmailScreen" component={StubScreen} />
    <Stack.Screen name="TellUsAboutYourselfScreen" component={StubScreen} />
  </Stack.Navigator>
)
