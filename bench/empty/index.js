import { registerRootComponent } from 'expo'
import { lazy, Suspense } from 'react'
import { Text } from 'react-native'

const Screens = lazy(() => import('./Screens'))

/** The least that an app can be: what the way to our first screen is measured against. At /screens it has two more. */
registerRootComponent(() =>
  location.pathname === '/screens' ? (
    <Suspense>
      <Screens />
    </Suspense>
  ) : (
    <Text>Empty</Text>
  ),
)
