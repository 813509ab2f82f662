import type { ReactNode } from 'react'
import {
  Modal as SystemModal,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import { newDesignColors } from '../theme/palettes'
import { AboveKeyboard } from './AboveKeyboard'
import { HStack, Pressable, type BoxProps } from './Box'
import { FadeIn } from './FadeIn'
import { Portal, PortalWindow } from './Portal'
import { ToastHost } from './toast'
import { useLayer } from './useLayer'

interface CardProps {
  /** Asked to close by a press beside the card or by the back key. */
  onClose: () => void
  /** What it is about, for those who can't see it. */
  label?: string
  size?: keyof typeof sizes
  /** Style of the card. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

interface ModalProps extends CardProps {
  isOpen: boolean
}

const sizes = {
  xs: { width: '60%', maxWidth: 360 },
  sm: { width: '70%', maxWidth: 420 },
  md: { width: '80%', maxWidth: 510 },
  lg: { width: '90%', maxWidth: 640 },
  full: { width: '100%' },
} as const

/** Dims what lies below it. */
export const Backdrop = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    testID="backdrop"
    accessibilityRole="none"
    accessible={false}
    tabIndex={-1}
    onPress={onPress}
    style={[StyleSheet.absoluteFill, styles.backdrop]}
  />
)

const Card = ({ onClose, label, size = 'md', style, children }: CardProps) => (
  <AboveKeyboard style={styles.screen}>
    <Backdrop onPress={onClose} />
    <View role="dialog" accessibilityLabel={label} {...useLayer(onClose)} style={[styles.card, sizes[size], style]}>
      {children}
    </View>
  </AboveKeyboard>
)

/** A card over the dimmed app. */
export const Modal = ({ isOpen, ...card }: ModalProps) =>
  isOpen && (
    <Portal>
      <FadeIn style={StyleSheet.absoluteFill}>
        <Card {...card} />
      </FadeIn>
    </Portal>
  )

/**
 * The same in a window that the system lays over the app. It doesn't stand in the list that opens it: while the keyboard
 * is open, that would take the first tap and only close the keyboard.
 */
export const NativeModal = ({ isOpen, ...card }: ModalProps) =>
  isOpen && (
    <Portal>
      <SystemModal
        visible
        transparent
        animationType="fade"
        statusBarTranslucent
        navigationBarTranslucent
        onRequestClose={card.onClose}
      >
        <PortalWindow>
          <Card {...card} />
        </PortalWindow>
        <ToastHost />
      </SystemModal>
    </Portal>
  )

export const ModalHeader = ({ style, ...props }: BoxProps) => <HStack {...props} style={[styles.header, style]} />

/** Scrolls when it is long. Its controls react to the first tap, also while the keyboard is open. */
export const ModalBody = ({ style, ...props }: ScrollViewProps) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    {...props}
    style={[styles.body, style]}
  />
)

export const ModalFooter = ({ style, ...props }: BoxProps) => <HStack {...props} style={[styles.footer, style]} />

const styles = StyleSheet.create({
  screen: { alignItems: 'center', justifyContent: 'center' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  card: { maxHeight: '80%', borderRadius: 15, overflow: 'hidden', backgroundColor: newDesignColors.white },
  header: { minHeight: 60, paddingHorizontal: 15, alignItems: 'center', justifyContent: 'center' },
  body: { paddingHorizontal: 15 },
  footer: { alignItems: 'center', justifyContent: 'center', gap: 10, padding: 15 },
})
