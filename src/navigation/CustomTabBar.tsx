/*
 * Takes the place of the navigator's standard tab bar: a slot for each route, an ad strip above, a
 * round button over the middle, and the CentreSheet that this button toggles. The focused tab
 * comes from the navigator's state, the icons from `tabs()` and the labels from the options that
 * HomeTabs sets. The one piece of state held here is whether the sheet is open. A tap on a slot
 * goes through `press`, which must do the navigating that the standard bar would have done.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { getChatConversationsListThunk } from '#/api/chat'
import { useAnswer } from '#/core/answers/useAnswer'
import { withAccount } from '#/core/session/guestMode'
import { EditionSettings } from '#/core/settings'
import { getSkipLogin, getUserLoginDetails } from '#/core/state/selectors'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { CentreSheet } from './CentreSheet'
import { unReadChatCount } from './chatBadge'
import { CountBadge } from './CountBadge'
import { openStreaming } from './openLiveMatches'
import type { TabRoute } from './routes'
import { StickyAdWrapper } from './StickyAdWrapper'
import { tabs } from './tabs'

/** The bar at the foot of the app, with the round button that opens the quick actions. */
export function CustomTabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const isGuest = Boolean(useSelector(getSkipLogin))
  // This counts conversations, not messages: unread counts of 3, 0 and 1 give 2. Before an answer
  // is there, the undefined list counts as empty, and CountBadge draws nothing for 0.
  const unread = unReadChatCount(useAnswer(getChatConversationsListThunk, useSelector(getUserLoginDetails) && {}).data)
  const [isSheetOpen, setIsSheetOpen] = useState(false)

  // A custom bar has to emit tabPress itself, or listeners on the screens would never hear of the
  // tap. After that the tab's name decides: Stream calls openStreaming instead of selecting its
  // tab, Score hands `open` to withAccount, and the rest call it directly.
  const press = (name: TabRoute, key: string, isFocused: boolean) => {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    // Keeps the navigator's usual contract: a focused tab isn't navigated to again, and a listener
    // that calls preventDefault stops the move.
    const open = () => {
      if (!isFocused && !event.defaultPrevented) navigation.navigate(name)
    }
    // This case bypasses `open`, so Home receives its club parameters even when it is focused
    // already.
    if (name === 'Home' && EditionSettings.showLeagueDetailsInHome) {
      navigation.navigate(name, { clubId: EditionSettings.customClubId, from: 'bottomBar' })
    } else if (name === 'Stream') openStreaming()
    else if (name === 'Score') withAccount(open)
    else open()
  }

  return (
    <>
      <StickyAdWrapper />
      <Box>
        <HStack role="tablist" style={styles.bar}>
          {state.routes.map(({ key, name }, index) => {
            const isFocused = state.index === index
            // The navigator keeps a descriptor under the key of each route in its state, hence the
            // assertion.
            const { tabBarLabel } = descriptors[key]!.options
            const tab = tabs().find((candidate) => candidate.name === name)
            // A tab without an icon still takes up its slot, though it can't be pressed. With five
            // routes each slot stays a fifth of the bar, so its neighbours don't shift.
            if (!tab?.icon) return <Box key={key} style={styles.slot} />
            return (
              <Pressable
                key={key}
                role="tab"
                aria-selected={isFocused}
                onPress={() => press(tab.name, key, isFocused)}
                style={styles.slot}
              >
                <Icon name={tab.icon} filled={isFocused} />
                <Text
                  variant={isFocused ? 'mediumText10Primary' : 'mediumText10DotColor'}
                  isTruncated
                  style={styles.label}
                >
                  {typeof tabBarLabel === 'string' ? tabBarLabel : name}
                </Text>
                {name === 'Chat' && !isGuest && (
                  <Box style={styles.badge}>
                    <CountBadge count={unread} />
                  </Box>
                )}
              </Pressable>
            )
          })}
        </HStack>
        {/* It is no tab, so that it stands over the middle of the list and not in it. */}
        <Box pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.centre]}>
          <Pressable accessibilityLabel="More" onPress={() => setIsSheetOpen(!isSheetOpen)} style={styles.more}>
            <Icon name="arrowUp" color={newDesignColors.white} />
          </Pressable>
        </Box>
      </Box>
      <CentreSheet isOpen={isSheetOpen} close={() => setIsSheetOpen(false)} />
    </>
  )
}

/**
 * StickyAdWrapper places its strip 66 above the bottom to match this bar's height. Change both
 * together, or the banner will overlap the bar or leave a gap.
 */
const styles = StyleSheet.create({
  bar: { height: 66, backgroundColor: newDesignColors.white },
  slot: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 5 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  more: {
    width: 55,
    height: 55,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.primaryColor,
  },
  /** Long words reach into the room that their neighbours leave. */
  label: { marginHorizontal: -4 },
  badge: { position: 'absolute', top: 14, right: 18 },
})
