import { createNativeStackNavigator } from '@react-navigation/native-stack'

import { colors } from '#/ui/theme/palettes'

import { rootRoutes } from './rootRoutes'
import type { RootRoute, RootRoutes } from './routes'

const Stack = createNativeStackNavigator<RootRoutes>()

/** All screens of the signed-in app, or of a guest. */
const AppStack = () => (
  <Stack.Navigator
    screenOptions={{
      headerStyle: { backgroundColor: colors.primaryColor2 },
      headerTintColor: colors.white,
      headerTitleStyle: { fontWeight: 'bold', fontSize: 18 },
    }}
  >
    {(Object.keys(rootRoutes) as RootRoute[]).map((name) => {
      const { screen, header, options } = rootRoutes[name]
      return (
        <Stack.Screen
          key={name}
          name={name}
          component={screen}
          options={{ headerShown: Boolean(header), header, ...options }}
        />
      )
    })}
  </Stack.Navigator>
)

export default AppStack
