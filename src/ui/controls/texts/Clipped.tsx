import { useState, type ReactNode } from 'react'
import { View } from 'react-native'

import { Pressable, thumbRoom } from '../../kit/Box'
import { Text } from '../../kit/Text'
import type { TextVariant } from '../../theme/variants'

interface ClippedProps {
  /** How much shows at first; whole lines of the text. */
  height: number
  /** A long text has the way to the rest also on a screen that is wide enough for all of it. */
  isLong?: boolean
  /** Shows the rest in a place of its own. Without it the text unfolds, and folds again. */
  onReadMore?: () => void
  linkVariant?: TextVariant
  children: ReactNode
}

/** The beginning of a long text, with the way to the rest wherever something is cut. */
export function Clipped({
  height,
  isLong = false,
  onReadMore,
  linkVariant = 'semiBoldText11Primary',
  children,
}: ClippedProps) {
  const [fullHeight, setFullHeight] = useState(0)
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <View style={!isOpen && { maxHeight: height, overflow: 'hidden' }}>
        <View onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)} style={{ flexShrink: 0 }}>
          {children}
        </View>
      </View>
      {/* Screens round heights to their own points. */}
      {(isLong || fullHeight > height + 1) && (
        <Pressable
          onPress={onReadMore ?? (() => setIsOpen(!isOpen))}
          style={[{ alignSelf: onReadMore ? 'center' : 'flex-start' }, thumbRoom(16)]}
        >
          <Text variant={linkVariant}>{isOpen ? 'Read less' : 'Read more'}</Text>
        </Pressable>
      )}
    </>
  )
}
