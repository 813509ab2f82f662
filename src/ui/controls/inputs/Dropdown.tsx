import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'

import { Accordion } from '../../kit/Accordion'
import { Box, Pressable } from '../../kit/Box'
import { Divider } from '../../kit/Divider'
import { Text } from '../../kit/Text'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'

export interface DropdownItem {
  key: string | number
  value: string
  subLabel?: string
  /** Without one the row only shows something, such as controls of its own. */
  action?: () => void
  disable?: boolean
  /** Stands after the texts. */
  render?: ReactNode
}

interface DropdownProps {
  title: string
  /** Rows that don't apply may be left out by a condition in the list. */
  data?: (DropdownItem | false | null | undefined)[]
  /** Shown instead of the rows. */
  render?: ReactNode
  defaultOpen?: boolean
  /** The key of the row that is marked. */
  selectedItem?: string | number
  prefix?: ReactNode
  suffix?: ReactNode
}

/** A card that unfolds a list or other content. */
export const Dropdown = ({ title, data = [], render, defaultOpen, selectedItem, prefix, suffix }: DropdownProps) => (
  <Accordion
    defaultOpen={defaultOpen}
    style={card}
    header={
      <>
        {prefix}
        <Text variant="textSmallSemiBold" style={{ flex: 1 }}>
          {title}
        </Text>
        {suffix}
      </>
    }
  >
    <Divider />
    {render ?? data.map((item) => item && <Row key={item.key} item={item} isSelected={item.key === selectedItem} />)}
  </Accordion>
)

function Row({ item, isSelected }: { item: DropdownItem; isSelected: boolean }) {
  const { value, subLabel, action, disable = false, render } = item
  const variant = isSelected ? 'mediumTextBlack' : 'mediumTextDotColor'
  const content = (
    <>
      {value !== '' && <Text variant={variant}>{value}</Text>}
      {!!subLabel && <Text variant={variant}>{subLabel}</Text>}
      {render}
    </>
  )
  if (!action) return <Box style={row}>{content}</Box>
  return (
    <Pressable
      isOn={isSelected}
      aria-disabled={disable}
      disabled={disable}
      onPress={action}
      bg={isSelected ? newDesignColors.highlightedTextColor : newDesignColors.white}
      style={[row, disable && { opacity: 0.3 }]}
    >
      {content}
    </Pressable>
  )
}

const card: ViewStyle = {
  overflow: 'hidden',
  ...frame,
}
const row: ViewStyle = { padding: 15, gap: 4 }
