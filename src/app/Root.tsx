import { Provider } from 'react-redux'

import { withCrashReports } from '#/platform/crashReports'

import { App } from './App'
import { store } from './store'

const AppWithCrashReports = withCrashReports(App)

/** What the platform starts: the app inside its store. */
export const Root = () => (
  <Provider store={store}>
    <AppWithCrashReports />
  </Provider>
)
