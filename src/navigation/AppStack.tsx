import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'

import { getIsConnected } from '#/core/state/selectors'
import { colors } from '#/ui/theme/palettes'

import { preloadScreens } from './preloadScreens'
import { rootRoutes } from './rootRoutes'
import { tabs } from './tabs'
import type { RootRoute, RootRoutes } from './routes'

/** By then the first tab stands. */
const QUIET_MILLIS = 2000

const Stack = createNativeStackNavigator<RootRoutes>()

/** All screens of the signed-in app, or of a guest. */
export default function AppStack() {
  const isConnected = useSelector(getIsConnected)
  // What the network held back comes when it returns.
  useEffect(() => {
    const timer = setTimeout(() => {
      const screens = [...tabs(), ...Object.values(rootRoutes)].map(({ screen }) => screen)
      void preloadScreens(screens.flatMap((screen) => ('preload' in screen ? [screen.preload] : [])))
    }, QUIET_MILLIS)
    return () => clearTimeout(timer)
  }, [isConnected])

  return (
    <Stack.Navigator
      screenOptions={{
        headerStyle: { backgroundColor: colors.primaryColor2 },
        headerTintColor: colors.white,
        headerTitleStyle: { fontWeight: 'bold', fontSize: 18 },
      }}
    >
      {(Object.keys(rootRoutes) as RootRoute[]).map((name) => {
        const { screen, header, options, getId } = rootRoutes[name]
        return (
          <Stack.Screen
            key={name}
            name={name}
            component={screen}
            getId={getId}
            options={{ headerShown: Boolean(header), header, ...options }}
          />
        )
      })}
    </Stack.Navigator>
  )
}
