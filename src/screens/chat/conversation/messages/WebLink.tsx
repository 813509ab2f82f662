import type { ChatMessage } from '#/api/messages'
import { openLink } from '#/core/deviceActions'
import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

import { useConversationView } from '../conversationView'

/** Addresses are often written without their beginning. Anything else than a page of the web isn't opened. */
export const openPage = (address: string) => openLink(/^\s*\w+:/.test(address) ? address : `https://${address}`)

interface WebLinkProps {
  message: ChatMessage
  address: string
  color?: string
}

/** An address that somebody has sent. Held, it does what the bubble around it does. */
export function WebLink({ message, address, color }: WebLinkProps) {
  const { onLongPressCallback } = useConversationView()
  return (
    <Pressable
      accessibilityRole="link"
      onPress={() => openPage(address)}
      onLongPress={() => onLongPressCallback(message)}
    >
      <Text underline variant="regularText14Primary" color={color}>
        {address}
      </Text>
    </Pressable>
  )
}
