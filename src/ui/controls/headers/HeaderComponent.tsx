/*
 * Draws a bar with a title at the start, an optional network dot and close icon after it, and
 * whatever the caller adds at the end. The back icon leaves the screen through navigation, and so
 * does the close icon unless `onClick` takes its place. The dot reads the connection from the
 * store, so the caller only decides whether it is shown.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'

import { getIsConnected } from '#/core/state/selectors'

import { Box, HStack } from '../../kit/Box'
import { IconButton } from '../../kit/Icon'
import { Text } from '../../kit/Text'
import { colors } from '../../theme/palettes'

interface HeaderComponentProps {
  title?: string
  /** Stands in place of the title. */
  titleComponent?: ReactNode
  showBackIcon?: boolean
  showNetwork?: boolean
  /**
   * Shown unless it is turned off, unlike the back icon and the network dot, which have to be
   * asked for.
   */
  showCloseIcon?: boolean
  /** What the close icon does instead of going back. */
  onClick?: () => void
  /** Stands at the end of the bar. */
  render?: ReactNode
}

/** The older bar of some scoring screens. */
export function HeaderComponent({
  title,
  titleComponent,
  showBackIcon = false,
  showNetwork = false,
  showCloseIcon = true,
  onClick,
  render,
}: HeaderComponentProps) {
  const { goBack } = useNavigation()
  // Added to the top padding, so that the bar's colour reaches under the status bar while its
  // content stays below it.
  const { top } = useSafeAreaInsets()
  // Any falsy value counts as offline.
  const isConnected = useSelector(getIsConnected)
  return (
    <HStack
      px={20}
      pt={top + 16}
      pb={16}
      bg={colors.primaryColor1}
      style={{ width: '100%', alignItems: 'center', justifyContent: 'space-between' }}
    >
      <HStack style={{ flexShrink: 1, alignItems: 'center', gap: 14 }}>
        {showBackIcon && <IconButton name="back" label="Back" color={colors.white} onPress={goBack} />}
        {titleComponent ?? <Text variant="textMediumSemiBoldWhite">{title}</Text>}
      </HStack>
      <HStack style={{ alignItems: 'center', gap: 12 }}>
        {showNetwork && (
          <Box
            w={10}
            h={10}
            rounded={5}
            bg={isConnected ? colors.networkConnected : colors.error}
            accessibilityLabel={isConnected ? 'Online' : 'Offline'}
          />
        )}
        {showCloseIcon && <IconButton name="close" label="Close" color={colors.white} onPress={onClick ?? goBack} />}
      </HStack>
      {render}
    </HStack>
  )
}
