/*
 * Lets a person order a list by holding a row and dragging it. The gesture writes `drag`, from
 * which each draw works out the row's target and how far the other rows make way. Letting go turns
 * that into a new order, kept in `items` and stored in the form.
 */
import { useState } from 'react'
import type { ViewStyle } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'

import type { SelectOption } from '../../controls/dialogs/SelectModalComponent'
import { HtmlEntitiesText } from '../../controls/texts/HtmlEntitiesText'
import { Box } from '../../kit/Box'
import { Icon } from '../../kit/Icon'
import { Text } from '../../kit/Text'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'
import type { FormFieldProps } from '../fieldTypes'
import { FieldHeader } from '../parts/FieldHeader'
import { useFormValue } from '../useFormValue'

/**
 * Serves both as the height of a row and as the step by which a drag is counted, so rows must stay
 * this high and without gaps between them.
 */
const rowHeight = 54

/** A list that is put in order by dragging. It is read once, when the field appears. */
export function DraggerField({
  identifier,
  title,
  description,
  required,
  readonly,
  options = [],
  draggerFieldHeight = 320,
}: FormFieldProps<'dragger'>) {
  const { value, store } = useFormValue<SelectOption[]>(identifier)
  // The options stand in for a missing or empty value, but the form gets no order from them before
  // the first drop.
  const [items, setItems] = useState(value?.length ? value : options)
  const [drag, setDrag] = useState<{ from: number; distance: number }>()

  // Rounds to the nearest row and stays within the list. Row 1 carried 130 down gives 1 +
  // round(2.41) = 3, which a list of three rows caps at 2.
  const target = drag && Math.min(Math.max(drag.from + Math.round(drag.distance / rowHeight), 0), items.length - 1)

  /** How far a row stands from its place while another is carried over it. */
  function shift(index: number) {
    // With row 1 carried to 3, rows 2 and 3 move up by 54 and the others stay.
    if (!drag || target === undefined) return 0
    if (index === drag.from) return drag.distance
    if (index > drag.from && index <= target) return -rowHeight
    if (index < drag.from && index >= target) return rowHeight
    return 0
  }

  // Runs at the end of a gesture, also of one that never became a drag: then `drag` is undefined
  // and nothing is stored. In a read-only field the row just goes back.
  function drop() {
    setDrag(undefined)
    if (readonly || !drag || target === undefined) return
    const next = [...items]
    // The inner `splice` runs first, so `target` counts in the list without the carried row: a, b,
    // c, d with 0 carried to 2 becomes b, c, a, d.
    next.splice(target, 0, ...next.splice(drag.from, 1))
    setItems(next)
    store(next)
  }

  const carry = (index: number) =>
    Gesture.Pan()
      .runOnJS(true)
      .activateAfterLongPress(200)
      .onStart(() => setDrag({ from: index, distance: 0 }))
      .onUpdate(({ translationY }) => setDrag({ from: index, distance: translationY }))
      .onFinalize(drop)

  return (
    <Box style={{ gap: 5 }}>
      {!!title && <FieldHeader title={title} description={description} required={required} />}
      <Box h={draggerFieldHeight}>
        {items.map((item, index) => {
          // The carried row has no transition, so it keeps up with the finger while its neighbours
          // slide.
          const isCarried = index === drag?.from
          return (
            <GestureDetector key={item.id} gesture={carry(index)}>
              <Animated.View
                style={[
                  row,
                  { transform: [{ translateY: shift(index) }] },
                  isCarried && { zIndex: 1, opacity: 0.85 },
                  drag && !isCarried && { transitionProperty: 'transform', transitionDuration: 150 },
                ]}
              >
                <Box style={badge}>
                  <Text variant="semiBoldText11White">{index + 1}</Text>
                </Box>
                <Box style={[frame, { flex: 1, padding: 12 }]}>
                  <HtmlEntitiesText text={item.value} isTruncated />
                </Box>
                <Icon name="drag" color={newDesignColors.dotColor} />
              </Animated.View>
            </GestureDetector>
          )
        })}
      </Box>
    </Box>
  )
}

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 10, height: rowHeight }
const badge: ViewStyle = {
  width: 24,
  height: 24,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 12,
  backgroundColor: newDesignColors.primaryColor,
}
