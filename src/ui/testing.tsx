import { render } from '@testing-library/react-native'
import type { ReactElement, ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { store } from '#/app/store'
import '#/i18n'

import { PortalHost } from './kit/Portal'
import { ToastHost } from './kit/toast'

const phone = { frame: { x: 0, y: 0, width: 360, height: 800 }, insets: { top: 24, left: 0, right: 0, bottom: 0 } }

const App = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <SafeAreaProvider initialMetrics={phone}>
      {children}
      <PortalHost />
      <ToastHost />
    </SafeAreaProvider>
  </Provider>
)

/** Draws a component as it stands in the app: with the store, the texts, and room for modals and toasts. */
export const renderInApp = (element: ReactElement) => render(element, { wrapper: App })
