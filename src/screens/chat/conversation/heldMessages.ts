import { storedAt, type ChatConversation } from '#/api/chat'
import { getMessagesThunk, readMessage, type ChatMessage, type MessagesOf, type StoredMessage } from '#/api/messages'
import { askNewest, comingAnswer, rowAdded } from '#/core/answers/growing'
import { changeAnswer, heldAnswer } from '#/core/answers/held'
import { isDone } from '#/core/rest/judge'

import { isGroup } from '../conversations'

/** What is held of the messages of conversations, and how it keeps up with what happens. */

export const messagesOf = (conversation: ChatConversation): MessagesOf => ({
  conversationId: conversation.conversationId,
  receiverId: isGroup(conversation) ? undefined : conversation.otherUserId,
})

export const heldMessages = (conversation: ChatConversation) => heldAnswer(getMessagesThunk, messagesOf(conversation))

export const changeMessages = (conversation: ChatConversation, change: (message: ChatMessage) => ChatMessage) =>
  changeAnswer(getMessagesThunk, messagesOf(conversation), (messages) => messages.map(change))

/**
 * Adds a message that has just been stored. Those of two people who write at once come in any order; they stand in that
 * of the service, on both phones.
 */
export function joinMessage(conversation: ChatConversation, stored: StoredMessage, changes?: Partial<ChatMessage>) {
  const order = storedAt(stored)
  const message = { ...readMessage(stored), storedAt: order, ...changes } as ChatMessage
  const isNewer = (held: ChatMessage) => new Date(held.storedAt ?? held.timestamp) > new Date(order)
  rowAdded(getMessagesThunk, messagesOf(conversation), message, isNewer)
}

/** Brings the newest messages up to date. */
export const refreshMessages = (conversation: ChatConversation) => askNewest(getMessagesThunk, messagesOf(conversation))

/** Waits for messages that are on their way. */
export const comingMessages = (conversation: ChatConversation) =>
  comingAnswer(getMessagesThunk, messagesOf(conversation))

/** Tries to have all messages here, and says whether they are. The first ones the screen asks for itself. */
export async function completeMessages(conversation: ChatConversation) {
  if (heldMessages(conversation)) return isDone(await refreshMessages(conversation))
  await comingMessages(conversation)
  return Boolean(heldMessages(conversation))
}
