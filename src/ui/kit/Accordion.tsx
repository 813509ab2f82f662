import { useState, type ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { Box, HStack, Pressable } from './Box'
import { Icon } from './Icon'

interface AccordionProps {
  /** Stands before the arrow and opens or closes the content when pressed. */
  header: ReactNode
  /** A button that takes the arrow's place. */
  button?: ReactNode
  defaultOpen?: boolean
  style?: StyleProp<ViewStyle>
  headerStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** One section that can be folded away. Sections of a list open and close independently. */
export function Accordion({ header, button, defaultOpen = false, style, headerStyle, children }: AccordionProps) {
  const [isOpen, setIsOpen] = useState(defaultOpen)
  return (
    <Box style={style}>
      <HStack style={{ alignItems: 'center' }}>
        <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[headerRow, headerStyle]}>
          {header}
          {!button && (
            <Box style={isOpen && { transform: [{ rotate: '180deg' }] }}>
              <Icon name="chevronDown" size={18} />
            </Box>
          )}
        </Pressable>
        {button && <Box pr={15}>{button}</Box>}
      </HStack>
      {isOpen && children}
    </Box>
  )
}

const headerRow: ViewStyle = { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 15 }
