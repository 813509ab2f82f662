import { Fragment, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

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
        <Portal>
          <Menu entries={entries} onClose={close} place={place} />
        </Portal>
      )}
    </>
  )
}

interface MenuProps {
  entries: MenuEntry[]
  place: Place
  onClose: () => void
}

function Menu({ entries, place, onClose }: MenuProps) {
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
        <View role="menu" {...layer} style={styles.menu}>
          {entries.map(({ title, action }, index) => (
            <Fragment key={title}>
              {index > 0 && <Divider />}
              <Pressable
                accessibilityRole="menuitem"
                onPress={() => {
                  onClose()
                  action()
                }}
                style={styles.entry}
              >
                <Text variant="mediumTextBlack">{title}</Text>
              </Pressable>
            </Fragment>
          ))}
        </View>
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
