/** One conversation, with one person or a group, as the chat interface sends it. */
export interface ChatConversation {
  /** Missing until a conversation has its first message. */
  conversationId?: number | string
  /** Empty for a conversation with one person. */
  groupName?: string | null
  members?: number[]
  otherUserId?: number
  otherUserName?: string
  otherUserImagePath?: string | null
  unReadCount?: number | null
}
