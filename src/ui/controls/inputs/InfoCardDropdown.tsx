/*
 * Draws a pressable card with a title over its value, and a suffix and arrow at the right. It
 * holds no state: a press only calls `onPress`, and the caller passes the new value back in.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { Box, HStack, Pressable } from '../../kit/Box'
import { Icon } from '../../kit/Icon'
import { Text } from '../../kit/Text'
import { frame } from '../../theme/frame'
import { HtmlEntitiesText } from '../texts/HtmlEntitiesText'

interface InfoCardDropdownProps {
  title?: string
  /**
   * Tested for truth, so 0 and an empty text count as nothing chosen: the value line is left out
   * and the title keeps its `mediumText12Black` look.
   */
  value?: string | number
  /** Opens the chooser. */
  onPress: () => void
  /** Stands before the arrow. */
  suffix?: ReactNode
  /**
   * The star is part of the title's row, so without a title it isn't shown.
   */
  required?: boolean
  /**
   * Takes away the arrow only; the card still answers presses, and `SelectCard` keeps its own list
   * closed when read-only.
   */
  hideDropdownIcon?: boolean
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<ViewStyle>
}

/** A card that shows what was chosen. */
export const InfoCardDropdown = ({
  title,
  value,
  onPress,
  suffix,
  required = false,
  hideDropdownIcon = false,
  style,
  titleStyle,
}: InfoCardDropdownProps) => (
  <Pressable onPress={onPress} style={[card, style]}>
    <Box w="90%" style={[{ flexShrink: 1, gap: 6 }, titleStyle]}>
      {!!title && (
        <HStack style={{ gap: 5 }}>
          <Text variant={value ? 'mediumText' : 'mediumText12Black'} style={{ flexShrink: 1 }}>
            {title}
          </Text>
          {required && <Text variant="mediumText9Red">*</Text>}
        </HStack>
      )}
      {!!value && <HtmlEntitiesText text={value} variant="cardText" isTruncated />}
    </Box>
    <HStack style={{ alignItems: 'center', gap: 3 }}>
      {suffix}
      {!hideDropdownIcon && <Icon name="chevronDown" size={23} />}
    </HStack>
  </Pressable>
)

const card: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  minHeight: 53,
  maxHeight: 200,
  paddingHorizontal: 15,
  paddingVertical: 6,
  ...frame,
}
