/*
 * Keeps its own open state, which a parent changes through the ref and not through a prop. A
 * choice and a dismissal both close the sheet and call handleClose, but only a dismissal calls
 * onClose, and only a choice runs an item's action.
 */
import { Fragment, useImperativeHandle, useState, type Ref } from 'react'
import { ScrollView, type ViewStyle } from 'react-native'

import type { IconName } from '../../icons/icons'
import { Actionsheet } from '../../kit/Actionsheet'
import { Box, Pressable } from '../../kit/Box'
import { Divider } from '../../kit/Divider'
import { Icon } from '../../kit/Icon'
import { Text } from '../../kit/Text'
import type { TextVariant } from '../../theme/variants'

export interface ActionSheetItem {
  title: string
  subTitle?: string
  imageSource?: IconName
  /**
   * Runs 100 ms after the press, when the sheet has already been told to close.
   */
  action: () => void
}

export interface ActionSheetHandle {
  open: () => void
  close: () => void
}

interface ActionSheetComponentProps {
  ref: Ref<ActionSheetHandle>
  actionSheetItems: ActionSheetItem[]
  title?: string
  titleVariant?: TextVariant
  iconSize?: number
  /** Longer lists scroll. */
  height?: number
  /** Called when it is dismissed without a choice. */
  onClose?: () => void
  /** Called when it closes by a choice or is dismissed. */
  handleClose?: () => void
}

/** Lets the sheet begin to close before the action opens something else. */
const actionDelay = 100

/** A bottom sheet of actions. It opens and closes through its handle. */
export function ActionSheetComponent({
  ref,
  actionSheetItems,
  title,
  titleVariant = 'semiBoldText12Black',
  iconSize = 20,
  height = 288,
  onClose,
  handleClose,
}: ActionSheetComponentProps) {
  const [isOpen, setIsOpen] = useState(false)
  // The empty list keeps one handle for the component's life, which works because a state setter
  // never changes. Closing through the handle calls neither onClose nor handleClose.
  useImperativeHandle(ref, () => ({ open: () => setIsOpen(true), close: () => setIsOpen(false) }), [])

  // Passed to the sheet as its onClose; the caller's callbacks run before the state changes.
  const dismiss = () => {
    onClose?.()
    handleClose?.()
    setIsOpen(false)
  }
  // The order matters to callers: handleClose has run by the time the action starts, so it can't
  // undo what the action sets up. The timer isn't tied to the component, so the action still runs
  // if the parent removes the sheet meanwhile.
  const choose = ({ action }: ActionSheetItem) => {
    setIsOpen(false)
    handleClose?.()
    setTimeout(action, actionDelay)
  }
  return (
    <Actionsheet isOpen={isOpen} onClose={dismiss} label={title} style={{ height }}>
      {!!title && (
        <Text variant={titleVariant} mb={5}>
          {title}
        </Text>
      )}
      <ScrollView keyboardShouldPersistTaps="handled">
        {actionSheetItems.map((item, index) => (
          <Fragment key={index}>
            {index > 0 && <Divider />}
            <Pressable onPress={() => choose(item)} style={row}>
              {item.imageSource && <Icon name={item.imageSource} size={iconSize} />}
              <Box style={{ flexShrink: 1 }}>
                <Text variant="mediumTextDotColor">{item.title}</Text>
                {!!item.subTitle && <Text variant="regularText12DotColor">{item.subTitle}</Text>}
              </Box>
            </Pressable>
          </Fragment>
        ))}
      </ScrollView>
    </Actionsheet>
  )
}

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 14 }
