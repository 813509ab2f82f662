import type { ChatConversation } from '#/api/chat'
import { getMessagesThunk, readMessage, type ChatMessage, type MessagesOf, type StoredMessage } from '#/api/messages'
import { askNewest, rowAdded } from '#/core/answers/growing'
import { changeAnswer, heldAnswer } from '#/core/answers/held'

import { isGroup } from '../conversations'

/** What is held of the messages of conversations, and how it keeps up with what happens. */

export const messagesOf = (conversation: ChatConversation): MessagesOf => ({
  conversationId: conversation.conversationId,
  receiverId: isGroup(conversation) ? undefined : conversation.otherUserId,
})

export const heldMessages = (conversation: ChatConversation) => heldAnswer(getMessagesThunk, messagesOf(conversation))

export const changeMessages = (conversation: ChatConversation, change: (message: ChatMessage) => ChatMessage) =>
  changeAnswer(getMessagesThunk, messagesOf(conversation), (messages) => messages.map(change))

export function joinMessage(conversation: ChatConversation, message: StoredMessage) {
  rowAdded(getMessagesThunk, messagesOf(conversation), readMessage(message))
}

/** Brings the newest messages up to date. */
export const refreshMessages = (conversation: ChatConversation) => askNewest(getMessagesThunk, messagesOf(conversation))
