/*
 * Shows a spinner beside a message, either centred in the place it is given or on a white sheet
 * over the window. `BusyMessage` is the shared middle, and the loader only adds what surrounds it.
 */
import { useWindowDimensions } from 'react-native'

import { useTranslation } from '#/i18n'

import { Box, HStack } from '../../kit/Box'
import { Spinner } from '../../kit/Spinner'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'

/** What `LoaderComponent` and `BgLoader` have in their middle. */
export function BusyMessage({ text }: { text?: string }) {
  const { t } = useTranslation()
  return (
    <HStack style={{ alignItems: 'center', gap: 8 }}>
      <Spinner />
      <Text variant="mediumText15Black">{text ?? t('PLEASE_WAIT')}</Text>
    </HStack>
  )
}

interface LoaderComponentProps {
  /**
   * Only a missing text becomes the translated "please wait"; an empty one leaves the spinner
   * alone.
   */
  text?: string
  /** Covers the whole window. */
  isFullScreen?: boolean
}

export function LoaderComponent({ text, isFullScreen }: LoaderComponentProps) {
  // Read before the early return, because hooks must run in the same order on every render.
  const { width, height } = useWindowDimensions()
  const loader = (
    <Box p={10} style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <BusyMessage text={text} />
    </Box>
  )
  if (!isFullScreen) return loader
  // Taken out of the layout and sized by the window, so a small parent doesn't shrink it.
  return (
    <Box w={width} h={height} bg={newDesignColors.white} style={{ position: 'absolute', zIndex: 999 }}>
      {loader}
    </Box>
  )
}
