/*
 * Draws a row of equally wide tabs and, below it, the children of the chosen one. The choice is
 * kept as a key, and its item is looked up in `data` at each render, so fresh data under the same
 * key shows without another press. A press tells `onChangeTab` and then stores the key; a deferred
 * copy of that key holds the content back until the marking is drawn.
 */
import { useDeferredValue, useState, type ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

import { Box, HStack, Pressable } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import type { TextVariant } from '../../theme/variants'

/**
 * Keys have to differ within one `data`: the lookup takes the first match, and React tells the
 * tabs apart by them.
 */
export interface TabItem {
  key: string
  title: string
  subtitle?: string
  /** Shown while the tab is chosen. */
  children?: ReactNode
}

interface TabsProps {
  data: TabItem[]
  /** The tab that is chosen at first; later the person chooses. */
  defaultTab?: string
  onChangeTab?: (key: string) => void
  /** Pills that stand apart, underlined titles, or pills that touch. */
  tabType?: 'pill' | 'normal' | 'boxed'
  activeTextColor?: string
  tabTextVariant?: TextVariant
  tabTextStyle?: StyleProp<TextStyle>
  tabsContainerStyle?: StyleProp<ViewStyle>
}

/** Tabs of equal width over the content of the chosen one. */
export function Tabs({
  data,
  defaultTab,
  onChangeTab,
  tabType = 'pill',
  activeTextColor = newDesignColors.white,
  tabTextVariant = 'cardText1',
  tabTextStyle,
  tabsContainerStyle,
}: TabsProps) {
  // `defaultTab` counts for the first render only; a later change of it moves nothing.
  const [chosenKey, setChosenKey] = useState(defaultTab)
  // A key that no item has falls back to the first tab, and empty `data` leaves nothing chosen.
  const chosen = data.find(({ key }) => key === chosenKey) ?? data[0]
  // A pressed tab is marked at once; its content takes longer to draw.
  const isDrawn = useDeferredValue(chosenKey) === chosenKey
  return (
    <Box style={{ flex: 1 }}>
      <HStack accessibilityRole="tablist" style={[{ gap: 5 }, tabsContainerStyle]}>
        {data.map(({ key, title, subtitle }) => {
          // Compared with the item found, not with `chosenKey`, so that the fallback tab is marked
          // too.
          const isChosen = key === chosen?.key
          // The colour comes last and therefore wins over one in `tabTextStyle`.
          const textStyle = [
            { textAlign: 'center' as const },
            tabTextStyle,
            { color: isChosen ? activeTextColor : newDesignColors.dotColor },
          ]
          return (
            <Pressable
              key={key}
              accessibilityRole="tab"
              aria-selected={isChosen}
              onPress={() => {
                // Also called when the tab pressed is the chosen one already, but not for the tab
                // shown at first.
                onChangeTab?.(key)
                setChosenKey(key)
              }}
              style={[cell, tabType === 'normal' ? underlined(isChosen) : boxed(isChosen), tabType === 'pill' && apart]}
            >
              <Text variant={tabTextVariant} style={textStyle}>
                {title}
              </Text>
              {!!subtitle && (
                <Text variant={tabTextVariant} style={textStyle}>
                  {subtitle}
                </Text>
              )}
            </Pressable>
          )
        })}
      </HStack>
      <Box style={{ flex: 1 }}>{isDrawn && chosen?.children}</Box>
    </Box>
  )
}

const cell: ViewStyle = {
  flex: 1,
  padding: 10,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: newDesignColors.white,
}
const apart: ViewStyle = { marginLeft: 5, marginBottom: 5 }
const boxed = (isChosen: boolean): ViewStyle => ({
  borderWidth: 1,
  borderRadius: 15,
  borderColor: newDesignColors.borderColor,
  ...(isChosen && { backgroundColor: newDesignColors.primaryColor }),
})
/**
 * The line keeps its width while transparent, so titles don't shift when the choice moves.
 */
export const underlined = (isChosen: boolean): ViewStyle => ({
  borderBottomWidth: 2,
  borderBottomColor: isChosen ? newDesignColors.primaryColor : 'transparent',
})
