import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { Dimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context'

import { getStoredValueForKey } from '#/core/storage'
import { AUTH } from '#/core/strings'
import { AuthStack } from '#/navigation/AuthStack'
import { useBrowser } from '#/navigation/browser'
import { navigationRef } from '#/navigation/navigate'
import { screenLater } from '#/navigation/screenLater'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { PortalHost } from '#/ui/kit/Portal'
import { ToastHost } from '#/ui/kit/toast'
import { later } from '#/ui/later'
import { newDesignColors } from '#/ui/theme/palettes'

import { StatusbarComponent } from './overlays/StatusbarComponent'
import { useStartup } from './startup/useStartup'
import type { RootState } from './store'

const AppStack = screenLater(() => import('#/navigation/AppStack'))
const Overlays = later(
  async () => (await import('./overlays/Overlays')).Overlays,
  () => null,
)

// Whoever has a login will see these screens first: they load while the app starts.
if (getStoredValueForKey(AUTH) || getStoredValueForKey('skipLogin')) void AppStack.preload()

/** Known beforehand, so that the first drawing needn't wait for measuring. A browser's window has no notches. */
const windowMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

/** Screens stand on the same ground as their tabs and headers. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: newDesignColors.backgroundColor } }

/** Whether somebody has signed in, or looks around as a guest. */
const hasLogin = ({ login }: RootState) => Boolean(login.user || login.skipLogin)

/** The login screens, or the app for whoever has a login, and what may appear over them. */
function Stacks() {
  const isLoggedIn = useSelector(hasLogin)
  return (
    <>
      <StatusbarComponent isOverHeader={isLoggedIn} />
      {isLoggedIn ? <AppStack /> : <AuthStack />}
      <Overlays />
    </>
  )
}

export function App() {
  const isStarting = useStartup()
  return (
    <SafeAreaProvider initialMetrics={windowMetrics}>
      <NavigationContainer {...useBrowser()} ref={navigationRef} theme={theme}>
        <SafeAreaView edges={['left', 'right', 'bottom']} style={{ flex: 1 }}>
          {isStarting ? <LoaderComponent /> : <Stacks />}
          <PortalHost />
          <ToastHost />
        </SafeAreaView>
      </NavigationContainer>
    </SafeAreaProvider>
  )
}
