/*
 * Hosts HomeTabs in a drawer and takes up navigation that began outside the app. Both effects
 * touch the stored link path, and their order matters: the first clears it at once if a screen
 * already lies over the drawer, the second reads it after 200 ms, so one link isn't opened twice.
 */
import { createDrawerNavigator } from '@react-navigation/drawer'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'

import { setDeeplinkPath } from '#/core/state/appSlices'
import { getUserLoginDetails } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { pushService } from '#/platform/push'

import { deeplinkNavigationHandler } from './deepLinks'
import { DrawerContent } from './DrawerContent'
import { HomeTabs } from './HomeTabs'
import { followWaitingTap, handleNotificationOpened } from './pushTaps'
import type { DrawerRoutes } from './routes'

const Drawer = createDrawerNavigator<DrawerRoutes>()

/** The side menu over the tabs. From here the app follows links that waited, and taps on push messages. */
export default function MyDrawer() {
  const navigation = useNavigation()
  const loginDetails = useSelector(getUserLoginDetails)

  useEffect(() => {
    // A link that the app has started with is open already, over the tabs.
    if ((navigation.getState()?.routes.length ?? 0) > 1) dispatch(setDeeplinkPath(undefined))
  }, [navigation])
  // A change of login details runs this again, so a link that waited for the sign-in is followed
  // then.
  useEffect(() => {
    const timer = setTimeout(() => {
      deeplinkNavigationHandler()
      pushService.onOpened((opened) => {
        if (__DEV__) console.log('notificationOpenedCallback: ', JSON.stringify(opened))
        handleNotificationOpened(opened)
      })
      followWaitingTap()
    }, 200)
    return () => clearTimeout(timer)
  }, [loginDetails])

  // The `navigation` given to drawerContent shadows the outer one: it is the drawer's own, which
  // has closeDrawer.
  return (
    <Drawer.Navigator
      screenOptions={{ headerShown: false, drawerStyle: { width: '86%' } }}
      drawerContent={({ navigation }) => <DrawerContent close={() => navigation.closeDrawer()} />}
    >
      <Drawer.Screen name="AppStack" component={HomeTabs} />
    </Drawer.Navigator>
  )
}
