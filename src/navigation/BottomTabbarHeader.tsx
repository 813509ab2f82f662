// The bar at the top of the app, over every tab. The one at its foot is `CustomTabBar.tsx`.
import { DrawerActions, useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'

import { getNotificationsCountThunk } from '#/api/notifications'
import { useAnswer } from '#/core/answers/useAnswer'
import { setIsLanguageModalOpen } from '#/core/session/loginSlice'
import { EditionSettings } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { Logo } from '#/ui/controls/cards/Logo'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { CountBadge } from './CountBadge'
import { openScreen } from './navigate'

/**
 * The three flags default to true in the component, so a caller names only what it wants to hide;
 * HomeTabs passes false for all three on the chat tab. The menu button and the name have no flag
 * and are drawn regardless.
 */
interface TopBarProps {
  showLanguage?: boolean
  showSearch?: boolean
  showNotification?: boolean
}

export function BottomTabbarHeader({ showLanguage = true, showSearch = true, showNotification = true }: TopBarProps) {
  const { t } = useTranslation()
  const navigation = useNavigation()
  const { top } = useSafeAreaInsets()
  // With login details the second argument is an empty object, without them it is the selector's
  // own falsy value. The useSelector call stands on the left of `&&`, so it runs on every render,
  // as the rules of hooks demand.
  const { data: notificationCount } = useAnswer(getNotificationsCountThunk, useSelector(getUserLoginDetails) && {})
  // Shared by the bell and its badge: the badge lies over the icon's corner and takes presses
  // itself, so a tap that lands on it needs the same handler.
  const openNotifications = () => openScreen('NotificationScreen')

  // The top padding is the safe area inset plus 10, so an inset of 47 gives 57. The name's box
  // takes the free width and thereby pushes the later buttons to the right edge. While the count
  // is still undefined, CountBadge falls back to 0 and draws nothing.
  return (
    <HStack style={[styles.bar, { paddingTop: top + 10 }]}>
      <IconButton
        name="menu"
        label="Menu"
        color={newDesignColors.white}
        onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      />
      <Box style={styles.name}>
        {EditionSettings.customClubName ? (
          <Text variant="mediumText14White" isTruncated style={{ fontSize: 12 }}>
            {EditionSettings.customClubName}
          </Text>
        ) : (
          <Logo size={40} />
        )}
      </Box>
      {showLanguage && (
        <IconButton
          name="globe"
          label={t('SELECT_LANGUAGE')}
          color={newDesignColors.white}
          onPress={() => dispatch(setIsLanguageModalOpen(true))}
        />
      )}
      {showSearch && (
        <IconButton
          name="search"
          label={t('SEARCH')}
          color={newDesignColors.white}
          onPress={() => openScreen('SearchScreen')}
        />
      )}
      {showNotification && (
        <Box>
          <IconButton
            name="bell"
            label={t('NOTIFICATIONS')}
            color={newDesignColors.white}
            onPress={openNotifications}
          />
          <CountBadge count={notificationCount} onPress={openNotifications} />
        </Box>
      )}
    </HStack>
  )
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    gap: 18,
    paddingHorizontal: 16,
    paddingBottom: 12,
    backgroundColor: newDesignColors.primaryColor,
  },
  name: { flex: 1 },
})
