type Id = number | string

/** One conversation, with one person or a group, as the chat interface sends it. */
export interface ChatConversation {
  /** Missing until a conversation has its first message. */
  conversationId?: Id
  /** Empty for a conversation with one person. */
  groupName?: string | null
  members?: number[]
  otherUserId?: number
  otherUserName?: string
  otherUserImagePath?: string | null
  unReadCount?: number | null
}

export type ChatMessageStatus = 'Sent' | 'Delivered' | 'UnRead' | 'Read'

export interface ChatMessage {
  messageId: Id
  conversationId: Id
  /** The service's other spelling of the same id, on some messages. */
  converstationId?: Id
  sender: Id
  text: string
  status: ChatMessageStatus
}
