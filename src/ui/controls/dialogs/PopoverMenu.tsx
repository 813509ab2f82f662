import { Fragment, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View, type ViewProps, type ViewStyle } from 'react-native'

import type { IconName } from '../../icons/icons'
import { Pressable } from '../../kit/Box'
import { Divider } from '../../kit/Divider'
import { FadeIn } from '../../kit/FadeIn'
import { IconButton } from '../../kit/Icon'
import { Portal } from '../../kit/Portal'
import { Text } from '../../kit/Text'
import { useLayer } from '../../kit/useLayer'
import { newDesignColors } from '../../theme/palettes'

export interface MenuEntry {
  title: string
  action: () => void
}

interface PopoverMenuProps {
  icon: IconName
  /** What the button is for. */
  label: string
  entries: MenuEntry[]
  /** Opens the menu, or does something else where it may not be opened. */
  onPress?: (open: () => void) => void
}

/** The room below the button, or the one above it, at whose lower edge the menu stands. */
interface Place {
  right: number
  top: number
  height?: number
}

/** An icon with a short menu, which opens beside it. */
export function PopoverMenu({ icon, label, entries, onPress = (open) => open() }: PopoverMenuProps) {
  const window = useWindowDimensions()
  const button = useRef<View>(null)
  const [place, setPlace] = useState<Place>()
  const close = () => setPlace(undefined)
  const open = () =>
    button.current?.measure((_x, _y, width, height, left, top) => {
      const isLow = top + height >= window.height / 2
      setPlace({ right: window.width - left - width, ...(isLow ? { top: 0, height: top } : { top: top + height }) })
    })
  return (
    <>
      <View ref={button} collapsable={false}>
        <IconButton name={icon} label={label} size={20} onPress={() => onPress(open)} />
      </View>
      {place && (
        <Popover role="menu" place={place} onClose={close} style={styles.menu}>
          {entries.map(({ title, action }, index) => (
            <Fragment key={title}>
              {index > 0 && <Divider />}
              <Pressable
                accessibilityRole="menuitem"
                onPress={() => {
                  close()
                  action()
                }}
                style={styles.entry}
              >
                <Text variant="mediumTextBlack">{title}</Text>
              </Pressable>
            </Fragment>
          ))}
        </Popover>
      )}
    </>
  )
}

interface PopoverProps extends ViewProps {
  place: ViewStyle
  /** Asked to close by a press beside it or by the back key. */
  onClose: () => void
}

/** Lies over the app in a place of its own. */
export const Popover = (popover: PopoverProps) => (
  <Portal>
    <Layer {...popover} />
  </Portal>
)

function Layer({ place, onClose, ...content }: PopoverProps) {
  const layer = useLayer(onClose)
  return (
    <FadeIn style={StyleSheet.absoluteFill}>
      <Pressable
        accessibilityRole="none"
        accessible={false}
        tabIndex={-1}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
      />
      <View pointerEvents="box-none" style={[styles.place, place]}>
        <View {...content} {...layer} />
      </View>
    </FadeIn>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', justifyContent: 'flex-end' },
  menu: {
    width: 200,
    borderRadius: 10,
    backgroundColor: newDesignColors.white,
    boxShadow: '0px 2px 12px rgba(0, 0, 0, 0.25)',
  },
  entry: { padding: 14 },
})
