/*
 * Builds the tab navigator from `tabs()`, with CustomTabBar at the foot and BottomTabbarHeader on
 * top. While it has focus and isn't known to be offline, it also starts following chat messages.
 * The conversation list it may then ask for is the one that CustomTabBar counts for its badge.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useSelector } from 'react-redux'

import { getChatConversationsListThunk } from '#/api/chat'
import { ask } from '#/core/answers/held'
import { getIsConnected, getSkipLogin } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { followIncomingMessages } from '#/screens/chat/liveChat'

import { BottomTabbarHeader } from './BottomTabbarHeader'
import { CustomTabBar } from './CustomTabBar'
import type { ChatTabOptions } from './headers'
import type { TabRoutes } from './routes'
import { firstTab, tabs } from './tabs'

const Tabs = createBottomTabNavigator<TabRoutes>()

/** The main screen: five tabs under the shared top bar. */
export function HomeTabs() {
  const { t } = useTranslation()
  const isConnected = useSelector(getIsConnected)

  // What the network held back comes when it returns.
  useFocusEffect(
    useCallback(() => {
      // Only an explicit `false` counts as offline; a state that isn't known yet lets the chat
      // start.
      if (isConnected === false) return
      const follow = () =>
        followIncomingMessages()
          // Nobody tells what was read on another phone. A new connection asks for it by itself.
          .then((isOldConnection) => (isOldConnection ? ask(getChatConversationsListThunk, {}) : undefined))
          .catch((error) => console.log('No connection for the chat:', error))
      // Losing focus or a change of isConnected within the second cancels the start, so a
      // connection that flickers doesn't begin several.
      const timer = setTimeout(follow, 1000)
      return () => clearTimeout(timer)
    }, [isConnected]),
  )

  // The flag is read once without subscribing, because initialRouteName matters only when the
  // navigator first mounts.
  return (
    <Tabs.Navigator
      initialRouteName={firstTab(Boolean(getSkipLogin(getState())))}
      tabBar={(bar) => <CustomTabBar {...bar} />}
      screenOptions={{ header: () => <BottomTabbarHeader /> }}
    >
      {tabs().map(({ name, screen, params, label }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={screen}
          initialParams={params}
          options={{
            tabBarLabel: label && t(label),
            ...(name === 'Chat' && {
              // The chat screen can supply its own header through its options; a missing function
              // or an empty result falls back to the bare bar.
              header: ({ options }) =>
                (options as ChatTabOptions).selectionHeader?.() ?? (
                  <BottomTabbarHeader showLanguage={false} showSearch={false} showNotification={false} />
                ),
            }),
          }}
        />
      ))}
    </Tabs.Navigator>
  )
}
