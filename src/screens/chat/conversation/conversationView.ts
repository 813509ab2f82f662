import { createContext, useContext } from 'react'

import type { ChatConversation } from '#/api/chat'
import type { Id } from '#/api/ids'
import type { ChatMessage } from '#/api/messages'

/** What the messages of a conversation share. */
export interface ConversationView {
  conversation: ChatConversation
  /** The name of a member; of the user himself it is "You". */
  nameOf: (userId: Id) => string | undefined
  isOwn: (message: ChatMessage) => boolean
  /** The ids of the ticked messages while some are picked. */
  picked?: Id[]
  toggle: (messageId: Id) => void
  onLongPressCallback: (message: ChatMessage) => void
  /** Opens the options, which a picture covers. */
  openOptions: () => void
}

export const ConversationContext = createContext<ConversationView | undefined>(undefined)

export const useConversationView = () => useContext(ConversationContext)!
