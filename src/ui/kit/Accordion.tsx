import { useState, type ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { Box, Pressable } from './Box'
import { Icon } from './Icon'

interface AccordionProps {
  /** Stands before the arrow and opens or closes the content when pressed. */
  header: ReactNode
  /** Takes the arrow's place, and turns like it. */
  mark?: ReactNode
  defaultOpen?: boolean
  style?: StyleProp<ViewStyle>
  headerStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** One section that can be folded away. Sections of a list open and close independently. */
export function Accordion({ header, mark, defaultOpen = false, style, headerStyle, children }: AccordionProps) {
  const [isOpen, setIsOpen] = useState(defaultOpen)
  return (
    <Box style={style}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[headerRow, headerStyle]}>
        {header}
        <Box style={isOpen && { transform: [{ rotate: '180deg' }] }}>
          {mark ?? <Icon name="chevronDown" size={18} />}
        </Box>
      </Pressable>
      {isOpen && children}
    </Box>
  )
}

const headerRow: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 15 }
