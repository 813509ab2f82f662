import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { newDesignColors } from '../theme/palettes'
import { AboveKeyboard } from './AboveKeyboard'
import { Backdrop } from './Modal'
import { move } from './motion'
import { Portal } from './Portal'
import { useLayer } from './useLayer'

interface ActionsheetProps {
  isOpen: boolean
  /** Asked to close by a press above the sheet, by dragging it down or by the back key. */
  onClose: () => void
  /** What it offers, for those who can't see it. Most open with a button of this name. */
  label?: string
  /** Style of the content, which is as high as it needs when this sets no height. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A sheet that comes up from the bottom edge over the dimmed app. */
export function Actionsheet(props: ActionsheetProps) {
  const [isDrawn, setIsDrawn] = useState(props.isOpen)
  if (props.isOpen && !isDrawn) setIsDrawn(true)
  if (!isDrawn) return null
  return (
    <Portal>
      <Sheet {...props} onGone={() => setIsDrawn(false)} />
    </Portal>
  )
}

function Sheet({
  isOpen,
  onClose,
  onGone,
  label = 'More',
  style,
  children,
}: ActionsheetProps & { onGone: () => void }) {
  const { bottom } = useSafeAreaInsets()
  const { height } = useWindowDimensions()
  /** How far it has been moved down: from nothing to out of sight. */
  const [offset] = useState(() => new Animated.Value(height))
  const finish = useEffectEvent(onGone)
  useEffect(() => {
    move(offset, isOpen ? 0 : height, 250).start(({ finished }) => {
      if (finished && !isOpen) finish()
    })
    // A phone that is turned meanwhile moves nothing.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [offset, isOpen])
  const layer = useLayer(onClose, isOpen)
  return (
    <AboveKeyboard style={styles.screen} pointerEvents={isOpen ? 'auto' : 'none'}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { opacity: offset.interpolate({ inputRange: [0, height], outputRange: [1, 0] }) },
        ]}
      >
        <Backdrop onPress={onClose} />
      </Animated.View>
      <Animated.View
        role="dialog"
        accessibilityLabel={label}
        {...layer}
        style={[styles.sheet, { paddingBottom: bottom, transform: [{ translateY: offset }] }]}
      >
        <DragIndicator offset={offset} onClose={onClose} />
        <View style={[styles.content, style]}>{children}</View>
      </Animated.View>
    </AboveKeyboard>
  )
}

const farEnough = 60

function DragIndicator({ offset, onClose }: { offset: Animated.Value; onClose: () => void }) {
  const start = useRef(0)
  const settle = () => move(offset, 0).start()
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent }) => void (start.current = nativeEvent.pageY)}
      onResponderMove={({ nativeEvent }) => offset.setValue(Math.max(0, nativeEvent.pageY - start.current))}
      onResponderRelease={({ nativeEvent }) => (nativeEvent.pageY - start.current > farEnough ? onClose() : settle())}
      onResponderTerminate={settle}
      style={styles.dragArea}
    >
      <View style={styles.dragIndicator} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '90%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: newDesignColors.white,
  },
  content: { flexShrink: 1, paddingHorizontal: 15, paddingBottom: 15 },
  dragArea: { alignItems: 'center', paddingVertical: 12 },
  dragIndicator: { width: 50, height: 4, borderRadius: 2, backgroundColor: newDesignColors.grey3 },
})
