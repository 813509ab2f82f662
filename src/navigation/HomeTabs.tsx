import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

import { getSkipLogin } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'

import { BottomTabbarHeader } from './BottomTabbarHeader'
import { followIncomingMessages } from './chatBadge'
import { CustomTabBar } from './CustomTabBar'
import type { TabSettings } from './pushTaps'
import type { TabRoutes } from './routes'
import { firstTab, tabs } from './tabs'

const Tabs = createBottomTabNavigator<TabRoutes>()

/** The main screen: five tabs under the shared top bar. */
export function HomeTabs({ initialRouteName, mygamesInitialScreen = 'Leagues' }: TabSettings) {
  const { t } = useTranslation()

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => void followIncomingMessages(), 1000)
      return () => clearTimeout(timer)
    }, []),
  )

  return (
    <Tabs.Navigator
      initialRouteName={initialRouteName ?? firstTab(Boolean(getSkipLogin(getState())))}
      tabBar={(bar) => <CustomTabBar {...bar} />}
      screenOptions={{ header: () => <BottomTabbarHeader /> }}
    >
      {tabs().map(({ name, screen, params, label }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={screen}
          initialParams={name === 'My Games' ? { screen: mygamesInitialScreen } : params}
          options={{
            tabBarLabel: label && t(label),
            ...(name === 'Chat' && {
              header: () => <BottomTabbarHeader showLanguage={false} showSearch={false} showNotification={false} />,
            }),
          }}
        />
      ))}
    </Tabs.Navigator>
  )
}
