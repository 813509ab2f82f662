/*
 * Draws a bar of fixed height below the top inset and places the titles, buttons and badge on it
 * by absolute offsets. Since these don't push each other aside, the flags a caller sets must
 * agree: they decide what stands in the right corner and how much room the titles leave free.
 * Buttons only call the handlers they are given, except for the back button, which also leaves the
 * screen. The online badge reads the connection from the store by itself.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'

import { getIsConnected } from '#/core/state/selectors'

import { Box } from '../../kit/Box'
import { IconButton } from '../../kit/Icon'
import { Spinner } from '../../kit/Spinner'
import { Text } from '../../kit/Text'
import { colors, newDesignColors } from '../../theme/palettes'

export interface HeaderComponentV1Props {
  title?: string
  title1?: string
  title2?: string
  /** Called before the screen is left. */
  onBackPress?: () => void
  showReload?: boolean
  onPressRefresh?: () => void
  /**
   * Puts a spinner where the reload button was, so it can't be pressed again meanwhile. Has no
   * effect without `showReload`.
   */
  isReloading?: boolean
  showMore?: boolean
  onPressMore?: () => void
  showInfo?: boolean
  onPressInfo?: () => void
  enableShare?: boolean
  onPressShare?: () => void
  /**
   * Rendered as it is, straight inside the bar, so it has to bring its own position.
   */
  headerRight?: ReactNode
  /**
   * Takes the badge away. It has the same right offset of 13 as the more, info and share buttons,
   * so a screen that shows one of these needs this too.
   */
  disableOnlineButton?: boolean
}

/** The bar over most screens. Its right corner has room for one button or the online badge. */
export function HeaderComponentV1({
  title,
  title1,
  title2,
  onBackPress,
  showReload,
  onPressRefresh,
  isReloading,
  showMore,
  onPressMore,
  showInfo,
  onPressInfo,
  enableShare,
  onPressShare,
  headerRight,
  disableOnlineButton,
}: HeaderComponentV1Props) {
  const { goBack } = useNavigation()
  const { top } = useSafeAreaInsets()
  // As wide as what stands in the right corner, so that the title stays in the middle.
  const corner = showReload ? 75 : disableOnlineButton ? 45 : 64
  // `as const` keeps the names as literal types, which lets `name` serve as an icon name and be
  // compared with 'share'. Two entries shown together would lie on top of each other.
  const corners = [
    { name: 'more', label: 'More', isShown: showMore, onPress: onPressMore },
    { name: 'info', label: 'Info', isShown: showInfo, onPress: onPressInfo },
    { name: 'share', label: 'Share', isShown: enableShare, onPress: onPressShare },
  ] as const
  // The titles are anchored at the bottom and grow upwards. With both extra lines they start 4
  // above the edge instead of 15, to make room for three lines. The side room is 64 beside the
  // badge, which takes 13 + 45 = 58.
  return (
    <Box h={top + 50} bg={newDesignColors.primaryColor}>
      <Box style={[styles.titles, { left: corner, right: corner, bottom: title1 && title2 ? 4 : 15 }]}>
        <Text variant="headerText" isTruncated>
          {title}
        </Text>
        {!!title1 && (
          <Text variant="semiBoldText10White" isTruncated>
            {title1}
          </Text>
        )}
        {!!title2 && (
          <Text variant="regularText10White" isTruncated>
            {title2}
          </Text>
        )}
      </Box>
      <IconButton
        name="back"
        label="Back"
        color={newDesignColors.white}
        onPress={() => {
          // Runs before the screen is left, but isn't waited for, and its result can't keep the
          // user here.
          onBackPress?.()
          goBack()
        }}
        style={styles.back}
      />
      {showReload &&
        (isReloading ? (
          <Spinner color={newDesignColors.white} style={styles.reload} />
        ) : (
          <IconButton
            name="refresh"
            label="Reload"
            color={newDesignColors.white}
            onPress={onPressRefresh}
            style={styles.reload}
          />
        ))}
      {corners.map(
        ({ name, label, isShown, onPress }) =>
          isShown && (
            <IconButton
              key={name}
              name={name}
              label={label}
              color={newDesignColors.white}
              onPress={onPress}
              style={name === 'share' ? styles.share : styles.corner}
            />
          ),
      )}
      {headerRight}
      {!disableOnlineButton && <OnlineBadge />}
    </Box>
  )
}

/**
 * Has its own store subscription, so a change of the network renders the badge again and not the
 * whole bar.
 */
function OnlineBadge() {
  const isConnected = useSelector(getIsConnected)
  return (
    <Box bg={isConnected ? colors.networkConnected : colors.error} style={styles.badge}>
      <Text variant="semiBoldText8Black" color={newDesignColors.white}>
        {isConnected ? 'Online' : 'Offline'}
      </Text>
    </Box>
  )
}

/**
 * Vertical offsets count from the bottom edge, so a taller top inset moves nothing closer to the
 * titles or buttons.
 */
const styles = StyleSheet.create({
  titles: { position: 'absolute', alignItems: 'center' },
  back: { position: 'absolute', left: 13, bottom: 13 },
  reload: { position: 'absolute', right: 47, bottom: 10 },
  corner: { position: 'absolute', right: 13, bottom: 13 },
  share: { position: 'absolute', right: 13, bottom: 10 },
  badge: {
    position: 'absolute',
    right: 13,
    bottom: 18,
    width: 45,
    height: 13,
    borderRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
