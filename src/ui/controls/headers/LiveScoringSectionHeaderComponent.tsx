/*
 * Draws a section's title, a line that fills the room beside it, and a toggle with a text and an
 * icon. The row keeps no state: a press only calls `onPress`, and the caller must pass a new
 * `isMoreClicked` to change the text and the arrow.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { useTranslation } from '#/i18n'

import { HStack, Pressable, thumbRoom } from '../../kit/Box'
import { Divider } from '../../kit/Divider'
import { Icon } from '../../kit/Icon'
import { Text } from '../../kit/Text'

interface LiveScoringSectionHeaderComponentProps {
  title: string
  /** Whether the section shows all it has. */
  isMoreClicked?: boolean
  onPress?: () => void
  /**
   * Leaves out the whole toggle, and with it the only thing that calls `onPress`.
   */
  hideViewMore?: boolean
  /** For a toggle that opens another screen. */
  showrightArrow?: boolean
  hideDivider?: boolean
  /**
   * Comes last in the style list, so it can override the row's alignment and gap.
   */
  containerStyle?: StyleProp<ViewStyle>
}

/** The title row of a section inside a screen. */
export function LiveScoringSectionHeaderComponent({
  title,
  isMoreClicked = false,
  onPress,
  hideViewMore = false,
  showrightArrow = false,
  hideDivider = false,
  containerStyle,
}: LiveScoringSectionHeaderComponentProps) {
  const { t } = useTranslation()
  return (
    <HStack
      my={10}
      px={13}
      style={[{ alignItems: 'center', justifyContent: 'space-between', gap: 20 }, containerStyle]}
    >
      <Text variant="semiBoldText15Black" style={{ flexShrink: 1 }}>
        {title}
      </Text>
      {!hideDivider && <Divider style={{ flex: 1 }} />}
      {!hideViewMore && (
        <Pressable onPress={onPress} style={[toggle, thumbRoom(14)]}>
          <Text variant="mediumText10">{t(isMoreClicked ? 'VIEW_LESS' : 'VIEW_MORE')}</Text>
          <Icon name={showrightArrow ? 'circledRight' : isMoreClicked ? 'circledUp' : 'circledDown'} size={14} />
        </Pressable>
      )}
    </HStack>
  )
}

const toggle: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 5 }
