/*
 * Shows options as a row of pills and marks the one pressed last. A press goes to the caller
 * first, then moves the mark and scrolls the pill into view. The scroll view and the layout of
 * each pill are tied to `useTabStrip`, which does the scrolling.
 */
import { useState } from 'react'
import { ScrollView, type ViewStyle } from 'react-native'

import { Box, Pressable } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import type { SelectOption } from '../dialogs/SelectModalComponent'
import { useTabStrip } from './useTabStrip'

interface HorizontalScrollingTabsProps {
  data: SelectOption[]
  onPressTab?: (id: string) => void
  /** Leaves the first one marked, whatever is pressed. */
  disableFocus?: boolean
}

/** A row of choices that scrolls sideways. */
export function HorizontalScrollingTabs({ data, onPressTab, disableFocus = false }: HorizontalScrollingTabsProps) {
  // A position, not an id: if `data` changes its order, the mark stays in its place and falls on
  // another option. The caller can't set it.
  const [marked, setMarked] = useState(0)
  const { strip, bringIntoView, place } = useTabStrip()
  const press = ({ id }: SelectOption, index: number) => {
    // Ids are handed over as text, so an option with the id 7 is reported as "7".
    onPressTab?.(String(id))
    // The caller has been told by now; only the mark and the scrolling are skipped, so the first
    // pill stays marked.
    if (disableFocus) return
    setMarked(index)
    bringIntoView(index)
  }
  return (
    <Box mb={15} bg={newDesignColors.backgroundColor}>
      <ScrollView
        {...strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        accessibilityRole="tablist"
        contentContainerStyle={{ gap: 12 }}
      >
        {data.map((option, index) => {
          const isMarked = index === marked
          return (
            <Pressable
              key={option.id}
              accessibilityRole="tab"
              aria-selected={isMarked}
              onPress={() => press(option, index)}
              onLayout={place(index, isMarked)}
              style={[pill, isMarked && markedPill]}
            >
              <Text variant={isMarked ? 'mediumText12White' : 'mediumTextBlack'}>{option.value}</Text>
            </Pressable>
          )
        })}
      </ScrollView>
    </Box>
  )
}

const pill: ViewStyle = {
  paddingVertical: 10,
  paddingHorizontal: 16,
  borderWidth: 1,
  borderRadius: 11,
  borderColor: newDesignColors.borderColor,
  backgroundColor: newDesignColors.white,
}
/**
 * Laid over `pill`, so it changes the colours only and a pill keeps its padding and border width
 * when marked.
 */
const markedPill: ViewStyle = {
  borderColor: newDesignColors.primaryColor,
  backgroundColor: newDesignColors.primaryColor,
}
