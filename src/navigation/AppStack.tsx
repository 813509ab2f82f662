/*
 * Builds the signed-in navigator from `rootRoutes`, one screen for each entry, so a new route
 * belongs in that table and not here. Beside that it loads the later parts of the app ahead of
 * need, once the start has settled.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'

import { getIsConnected } from '#/core/state/selectors'
import { GestureRoot } from '#/platform/GestureRoot'
import { loadAhead } from '#/platform/sharedBundle'
import { laterParts } from '#/ui/later'
import { colors } from '#/ui/theme/palettes'

import { rootRoutes } from './rootRoutes'
import type { RootRoute, RootRoutes } from './routes'

/** By then the first tab stands. */
const QUIET_MILLIS = 2000

const Stack = createNativeStackNavigator<RootRoutes>()

/** All screens of the signed-in app, or of a guest. */
export default function AppStack() {
  const isConnected = useSelector(getIsConnected)
  // What the network held back comes when it returns.
  useEffect(() => {
    // A change of connection within the delay cancels the timer and starts a full one: if it flips
    // after 1500 ms, loading begins at 3500 ms.
    const timer = setTimeout(() => void loadAhead(laterParts), QUIET_MILLIS)
    return () => clearTimeout(timer)
  }, [isConnected])

  return (
    <GestureRoot>
      <Stack.Navigator
        screenOptions={{
          headerStyle: { backgroundColor: colors.primaryColor2 },
          headerTintColor: colors.white,
          headerTitleStyle: { fontWeight: 'bold', fontSize: 18 },
        }}
      >
        {(Object.keys(rootRoutes) as RootRoute[]).map((name) => {
          // A route shows a header only if it brings one. Its `options` are spread last and so
          // override both header settings.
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
    </GestureRoot>
  )
}
