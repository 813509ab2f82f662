import { registerRootComponent } from 'expo'
import { useEffect, useState, type ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { ErrorComponent } from '#/app/overlays/ErrorComponent'
import { store } from '#/app/store'
import '#/i18n'
import { loadFonts } from '#/platform/fonts'
import { logIn } from '#/screens/account/login/loginController'
import { PortalHost } from '#/ui/kit/Portal'
import { ToastHost } from '#/ui/kit/toast'

/** Fills the window with a page of its own, inside what every screen of the app has around it, for a signed-in user. */
export function showPage(page: ReactNode) {
  function Page() {
    const [isReady, setIsReady] = useState(false)
    useEffect(() => {
      void Promise.all([loadFonts(), logIn('sam', 'pass')]).then(() => setIsReady(true))
    }, [])
    return (
      <Provider store={store}>
        <SafeAreaProvider>
          {isReady && page}
          <ErrorComponent />
          <PortalHost />
          <ToastHost />
        </SafeAreaProvider>
      </Provider>
    )
  }
  registerRootComponent(Page)
}
